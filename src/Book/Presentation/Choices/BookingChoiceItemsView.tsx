import { useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import type { ChoiceItem } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { DetailsModalView } from '../DetailsModalView';
import { type Change, changeItem } from './changeItem';
import { FormItemsView } from './FormItemsView';
import { getFormStyle } from './formStyle';
import type { Form } from './types';

interface Props extends BoundProps<typeof getFormStyle>, Omit<Form, 'style' | 'localization' | 'showInfo'> {
  value?: ChoiceItem[];
  /** Any value in it may be an animated one. */
  containerStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  /** Gets the whole list anew for each change in it, however deep. */
  onChange?: (items: ChoiceItem[]) => void;
}

/** What a booking asks, as one form. It keeps no answers: the host changes the list and draws it again. */
export const BookingChoiceItemsView = bookView(
  BookConfiguration.ComponentNames.bookingChoiceItems,
  getFormStyle,
)(({ containerStyle, ...form }: Props) => (
  // It stays from one booking to the next: an animation ends with the last view that it moves.
  <Animated.View style={containerStyle}>
    {/* Another booking may ask the same: nothing of the one before stays, such as a photo on its way. */}
    <FormView key={form.transactionId} {...form} />
  </Animated.View>
));

function FormView({ value: items = [], onChange, ...form }: Omit<Props, 'containerStyle'>) {
  const isDrawn = useRef(false);
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);
  const change = useSteadyCallback((id: ChoiceItem['id'], make: Change) => {
    const changed = changeItem(items, id, make);
    if (isDrawn.current && changed !== items) onChange?.(changed);
  });

  const [info, setInfo] = useState({ name: '', markup: '' });
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  const showInfo = (name: string, markup: string) => {
    setInfo({ name, markup: markup.startsWith('<') ? markup : `<p style="marginBottom: 0px;">${markup}</p>` });
    setIsInfoOpen(true);
  };
  if (!items.length) return null;
  return (
    <>
      <FormItemsView items={items} form={{ ...form, showInfo }} change={change} />
      <DetailsModalView
        aria-label={info.name}
        visible={isInfoOpen}
        style={form.style}
        footer={
          <PrimaryButtonView text={form.localization.confirm || 'Confirm'} onPress={() => setIsInfoOpen(false)} />
        }
      >
        <HTMLView value={`<div>${info.markup}</div>`} />
      </DetailsModalView>
    </>
  );
}

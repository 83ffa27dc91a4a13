import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle, type ViewInstance } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Size } from '#/Core/Frame/Theme/screen';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { PickerBox } from '../Picker/PickerBox';
import { PickerModal } from '../Picker/PickerModal';
import { getPickerStyle } from '../Picker/pickerStyles';
import type { InputProps } from '../types';
import { MonthView } from './MonthView';

interface DatePickerProps extends Pick<InputProps, 'disabled' | 'disabledStyle'> {
  /** What is selected until the user picks another day. A new value takes the place of what they have picked. */
  value?: Date;
  label?: string;
  placeholder?: string;
  /** Drawn at the beginning of the field; `isSelected` tells that the calendar is open. */
  before?: (state: { isSelected: boolean }) => ReactNode;
  /** Gets the day at the time of day at which the field has appeared. */
  onChange?: (date: Date) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const getStyle = (theme: StyleTheme, media: MediaQuery, _window: Size, props: DatePickerProps) => ({
  ...getPickerStyle(theme, media, props),
  before: {} as ViewStyle,
  body: { paddingTop: 30, paddingHorizontal: 30, paddingBottom: 24 } as ViewStyle,
});

/** A field for a day, picked from a calendar that shows one month. */
export const DatePickerView = kitView(
  Configuration.ComponentNames.datePicker,
  getStyle,
)((props: DatePickerProps & BoundProps<typeof getStyle>) => {
  const { before, onChange, style } = props;
  const field = useRef<ViewInstance>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [shownDate, setShownDate] = useState(() => Date.create());
  const [selected, setSelected] = useState(props.value);
  const [given, setGiven] = useState(props.value);
  if (!Object.is(given?.getTime(), props.value?.getTime())) {
    setGiven(props.value);
    setSelected(props.value);
  }
  const isSheet = style.actionSheet.display !== 'none';
  const select = (date: Date) => {
    setSelected(date);
    setIsOpen(false);
    onChange?.(date);
  };
  return (
    <View ref={field} style={[style.container, props.containerStyle]}>
      <PickerBox
        label={props.label}
        placeholder={props.placeholder}
        text={selected?.getFormatedDate() ?? ''}
        isOpen={isOpen}
        disabled={props.disabled}
        disabledStyle={props.disabledStyle}
        focusColor={style.card.borderColor}
        style={style}
        before={before && <View style={style.before}>{before({ isSelected: isOpen })}</View>}
        onPress={() => setIsOpen(true)}
      />
      <PickerModal
        label={props.label || props.placeholder}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        field={field}
        isSheet={isSheet}
        style={style}
      >
        <MonthView
          title={shownDate.format('MMMM YYYY')}
          shownDate={shownDate}
          selectedDate={selected}
          onMove={setShownDate}
          onChange={select}
        />
      </PickerModal>
    </View>
  );
});

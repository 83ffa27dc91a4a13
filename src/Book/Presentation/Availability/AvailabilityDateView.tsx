import { View } from 'react-native';
import type { AvailabilityDate, TagDetails } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H3View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { getPickerStyle } from './pickerStyle';

interface Props extends BoundProps<typeof getPickerStyle> {
  value: AvailabilityDate;
  tags?: TagDetails[];
  onPress: (date: AvailabilityDate) => void;
}

/** A day that has times. With a binding of its own it follows the language, though its strip stays as it is. */
export const AvailabilityDateView = bookView(
  BookConfiguration.ComponentNames.availability,
  getPickerStyle,
)(({ value, style, tags, onPress }: Props) => {
  const date = Date.create(value.date);
  // The day's number below the month is that of this calendar, also where another one is in use.
  const calendar = 'gregory';
  const price = getMemberPrice(value);
  const color = value.selected ? style.item_text_selected : undefined;
  const flag = tags?.[0]?.properties;
  return (
    <SimpleButtonView
      role="radio"
      aria-checked={!!value.selected}
      aria-label={[date.getFormatedDate({ weekday: 'long', month: 'long', calendar }), price]
        .filter(Boolean)
        .join(', ')}
      containerStyle={[style.item_container, value.selected && style.item_container_selected]}
      onPress={() => onPress(value)}
    >
      {flag && (
        <>
          <View style={[style.tag, flag.background_color ? { borderTopColor: flag.background_color } : undefined]} />
          {flag.icon_url ? (
            <View style={style.tag_content}>
              <AnimatedImageView image={flag.icon_url} color={flag.icon_color} containerStyle={style.tag_image} />
            </View>
          ) : null}
        </>
      )}
      <SmallView textStyle={[style.item_caption, color]}>
        {date.getFormatedDate({ day: undefined, year: undefined, calendar }).toUpperCase()}
      </SmallView>
      <H3View role="none" textStyle={[style.item_title, color]}>
        {date.getDate()}
      </H3View>
      {price ? <SmallView textStyle={[style.item_subtitle, color]}>{price}</SmallView> : null}
    </SimpleButtonView>
  );
});

/** What members pay for the first free time of the day. */
const getMemberPrice = ({ timeslots }: AvailabilityDate): string | undefined =>
  timeslots
    ?.find(({ available }) => available)
    ?.choices?.[0]?.choice_items?.find(({ tags }) => tags?.includes('member_price'))?.display_price;

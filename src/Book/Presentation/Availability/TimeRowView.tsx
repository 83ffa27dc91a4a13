import { View } from 'react-native';
import type { AvailabilityTimeslot, ChoiceItem, TagDetails } from '#/Book/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H5View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AvailabilityButtonView } from './AvailabilityButtonView';
import type { PickerStyle } from './pickerStyle';

interface Props {
  value: AvailabilityTimeslot;
  /** The open day, which each time names for customers who do not see it above them. */
  day: string;
  /** How many prices the times of the day have at most. */
  columns: number;
  /** The id of the price that is picked. */
  picked?: ChoiceItem['id'];
  tags?: TagDetails[];
  style: PickerStyle;
  localization: LocalizationTexts;
  onPress: (price: ChoiceItem) => void;
}

export const getPrices = ({ choices = [] }: AvailabilityTimeslot): ChoiceItem[] =>
  choices.flatMap(({ choice_items = [] }) => choice_items);

/** A time of the open day, with its prices. */
export function TimeRowView({ value: slot, day, columns, picked, tags, style, localization, onPress }: Props) {
  const { time, available } = slot;
  const fullyBooked: string | undefined = available ? undefined : localization.fully_booked || 'Fully booked';
  // Both prices of a time may be the same: only their column tells them apart.
  const forMembers: string = localization.membership_price || 'Membership club';
  const badges = (slot.tags ?? []).flatMap((tag) => tags?.find(({ type }) => type === tag) ?? []);
  const prices = getPrices(slot);
  return (
    <View style={style.row}>
      <View style={style.cell}>
        <H5View role="none" textStyle={style.cell_text}>
          {time}
        </H5View>
        {badges.length > 0 && (
          <View style={style.badges}>
            {badges.map(({ type, properties }) => (
              <BadgeView key={type} value={properties} style={style} />
            ))}
          </View>
        )}
      </View>
      {prices.map((price, index) => (
        <View key={price.id} style={style.cell}>
          <AvailabilityButtonView
            value={price}
            selected={isSameId(price.id, picked)}
            title={fullyBooked}
            available={available}
            disabled={price.disabled}
            inactive={price.inactive}
            aria-label={[time, fullyBooked || price.display_price, price.description, index > 0 && forMembers, day]
              .filter(Boolean)
              .join(', ')}
            onPress={onPress}
          />
        </View>
      ))}
      {prices.length < columns && <View style={[style.cell, { flexGrow: columns - prices.length }]} />}
    </View>
  );
}

const BadgeView = ({ value, style }: { value: TagDetails['properties']; style: PickerStyle }) => (
  <View style={[style.badge, { backgroundColor: value.background_color }]}>
    {value.icon_url ? (
      <AnimatedImageView image={value.icon_url} color={value.icon_color} containerStyle={style.badge_image} />
    ) : null}
    {value.name ? (
      <SmallView textStyle={[style.badge_text, !!value.text_color && { color: value.text_color }]}>
        {value.name}
      </SmallView>
    ) : null}
  </View>
);

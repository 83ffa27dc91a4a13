import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import type { MembershipPlan } from '#/Membership/Data/types';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';

interface Props {
  plan: MembershipPlan | null | undefined;
  /** Whether two options with longer texts have room beside each other. */
  isWide: boolean;
  onItemChange: (option: ChoiceItem) => void;
}

/** So many letters have room beside another option in any window. */
const SHORT_TEXT = 12;
/** Customers may have their letters enlarged so far that no word has room beside another. */
const LARGE_LETTERS = 1.5;

const isLong = (text = '') => text.length > SHORT_TEXT;

export const isWide = (media: MediaQuery): boolean => media.sm({}) !== null;

/** The periods that can be bought, of which one is chosen. */
export function PlanOptionsView({ plan, isWide: hasRoom, onItemChange }: Props) {
  const { fontScale } = useWindowDimensions();
  const options = plan?.choice_items;
  if (!options?.length) return null;
  const isStacked =
    !hasRoom &&
    (fontScale > LARGE_LETTERS || options.some(({ title, description }) => isLong(title) || isLong(description)));
  return (
    <ArrowKeys role="radiogroup" aria-label={plan?.title} style={styles.options}>
      {options.map((option) => (
        <View key={option.id} style={isStacked ? styles.row : styles.half}>
          <ChoiceItemView value={option} onItemChange={onItemChange} />
        </View>
      ))}
    </ArrowKeys>
  );
}

const styles = StyleSheet.create({
  // Rows are 20 points high, and each has to be hit.
  options: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 24, columnGap: 10, paddingVertical: 12 },
  // Beside a column the card is narrower than on a phone: there each takes a row, and its words stay whole.
  half: { flexGrow: 1, width: '47%', minWidth: 130 },
  row: { width: '100%' },
});

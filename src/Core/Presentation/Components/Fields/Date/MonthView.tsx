import { ScrollView, StyleSheet, View } from 'react-native';
import { DatePickerCalendarView } from './DatePickerCalendarView';
import { DatePickerSelectorView } from './DatePickerSelectorView';
import { moveMonth } from './monthGrid';

interface Props {
  /** Names the month. */
  title: string;
  /** Any day of the month to be shown. */
  shownDate: Date;
  selectedDate?: Date;
  /** Gets a day of the month that is to be shown next. */
  onMove: (shownDate: Date) => void;
  onChange: (date: Date) => void;
}

/** What opens to pick a day from: a month, with the ways to all others. */
export const MonthView = ({ title, shownDate, selectedDate, onMove, onChange }: Props) => (
  <ScrollView style={styles.list} contentContainerStyle={styles.content}>
    <DatePickerSelectorView
      title={title}
      onPrevMonth={() => onMove(moveMonth(shownDate, -1))}
      onNextMonth={() => onMove(moveMonth(shownDate, 1))}
    />
    <View style={styles.calendar}>
      <DatePickerCalendarView shownDate={shownDate} selectedDate={selectedDate} onChange={onChange} />
    </View>
  </ScrollView>
);

/**
 * A list cuts what reaches beyond it, such as the ring around the day that has the focus. To the room around an arrow it
 * would scroll aside.
 */
const ROOM = 14;

const styles = StyleSheet.create({
  list: { marginHorizontal: -ROOM },
  content: { paddingHorizontal: ROOM },
  /** Six weeks, as the longest months take: otherwise the arrows would move away under the finger. */
  calendar: { minHeight: 282 },
});

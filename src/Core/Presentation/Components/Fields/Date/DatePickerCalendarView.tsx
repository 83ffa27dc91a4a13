import { type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { DatePickerButtonView } from './DatePickerButtonView';
import { getMonthGrid, toDayKey } from './monthGrid';

interface DatePickerCalendarProps {
  /** Any day of the month to be shown. */
  shownDate: Date;
  selectedDate?: Date;
  /** Gets the day at the time of day of `shownDate`. */
  onChange: (date: Date) => void;
}

const style = {
  row: { flexDirection: 'row' } as ViewStyle,
  cell: {
    flexGrow: 1,
    flexShrink: 1,
    width: 44,
    textAlign: 'center',
    textTransform: 'uppercase',
    fontSize: 12,
    lineHeight: 18,
  } as TextStyle,
};

/** The days of a month, in weeks from Monday to Sunday. */
export const DatePickerCalendarView = kitView(
  Configuration.ComponentNames.datePickerCalendar,
  style,
)((props: DatePickerCalendarProps & BoundProps<typeof style>) => {
  const { shownDate, selectedDate, onChange } = props;
  // Anew each time: after a flight the days have other moments.
  const weeks = getMonthGrid(shownDate);
  const selected = selectedDate && toDayKey(selectedDate);
  const today = toDayKey(Date.create());
  return (
    <View>
      <View aria-hidden style={props.style.row}>
        {weeks[0]!.map(({ date, value }) => (
          <ThemedText key={date} textStyle={props.style.cell}>
            {value.format('ddd')}
          </ThemedText>
        ))}
      </View>
      <ArrowKeys isPicker columns={7}>
        {weeks.map((week) => (
          <View key={week[0]!.date} style={props.style.row}>
            {week.map(({ text, isCurrentMonth, date, value }) => (
              <DatePickerButtonView
                key={date}
                text={text}
                value={value}
                selected={date === selected}
                inactive={!isCurrentMonth}
                border={date === today}
                onChange={() => onChange(value)}
              />
            ))}
          </View>
        ))}
      </ArrowKeys>
    </View>
  );
});

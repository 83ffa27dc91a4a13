import { useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { MonthView } from '#/Core/Presentation/Components/Fields/Date/MonthView';
import { PickerModal } from '#/Core/Presentation/Components/Fields/Picker/PickerModal';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { H5View } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { PickerStyle } from './pickerStyle';

interface Props {
  /** The open day. */
  date: Date;
  style: PickerStyle;
  onChange: (date: Date) => void;
}

/** Names the month, and opens a calendar that leads to any other day. */
export function CalendarButton({ date, style, onChange }: Props) {
  const button = useRef<ViewInstance>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [shownDate, setShownDate] = useState(() => Date.create());
  // It lists the days of this one, also where another calendar is in use.
  const calendar = 'gregory';
  const month = date.getFormatedDate({ day: undefined, year: undefined, month: 'long', calendar });
  return (
    <View ref={button} style={style.btn_row}>
      <SimpleButtonView
        aria-expanded={isOpen}
        aria-label={month}
        containerStyle={style.btn}
        onPress={() => setIsOpen(true)}
      >
        <IconComponent name="kq-calendar" size={style.btn_icon.width} color={style.btn_icon.color} />
        <H5View role="none" textStyle={style.btn_text}>
          {month}
        </H5View>
        <IconComponent name="kq-arrow-down" size={style.btn_arrow.width} color={style.btn_arrow.color} />
      </SimpleButtonView>
      <PickerModal
        label={month}
        isOpen={isOpen}
        field={button}
        isSheet={style.action_sheet.display !== 'none'}
        style={{ modal: style.modal, card: style.card, body: style.card_body }}
        onClose={() => setIsOpen(false)}
      >
        <MonthView
          title={shownDate.getFormatedDate({ day: undefined, month: 'long', calendar })}
          shownDate={shownDate}
          selectedDate={date}
          onMove={setShownDate}
          onChange={(day) => {
            setIsOpen(false);
            onChange(day);
          }}
        />
      </PickerModal>
    </View>
  );
}

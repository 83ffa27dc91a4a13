import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { getPickedTime, hasTime } from '#/Book/Domain/Process/times';
import type { ChoiceItem, Id, TimeslotChoice } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { LIGHT, ThemeContext } from '#/Core/Frame/Theme/ThemeContext';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { Announcement } from '#/Core/Presentation/Components/Kit/Announcement';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { createSectionView } from '#/Core/Presentation/Components/Scrolling/createSectionView';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ErrorPopUpView } from '#/Core/Presentation/Navigation/PopUps/ErrorPopUpView';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { UnseenHeading } from '#/Platform/Focus/UnseenHeading';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import type { Form } from '../Choices/types';
import { useWaiting, type WaitingProps } from '../useWaiting';
import { AvailabilityDateView } from './AvailabilityDateView';
import { CalendarButton } from './CalendarButton';
import { getPickerStyle } from './pickerStyle';
import { getPrices, TimeRowView } from './TimeRowView';
import { IAvailabilityViewModelType, type IAvailabilityViewModel } from './types';

interface Props extends BoundProps<typeof getPickerStyle>, WaitingProps, Pick<Form, 'holdNext'> {
  transactionId: Id;
  /** What is asked, for customers who do not see it. */
  title?: string;
  /** What the booking holds. */
  value?: unknown;
  /** The time that it holds, in words. */
  valueText?: string;
  onChange?: (choice: TimeslotChoice[]) => void;
  viewModel: IAvailabilityViewModel;
}

const DatesView = createSectionView(AvailabilityDateView);

const arrowsAt = (height: number | string) => (typeof height === 'number' ? 57 - height / 2 : 55);
const noGap = { marginTop: 0 };

/** How large the captions may get: beyond it their words would break, with three columns on a phone. */
const LARGEST = 1.3;

/** The free times of a service, day by day. */
export const AvailabilityComponent = bookView(BookConfiguration.ComponentNames.availability, getPickerStyle, {
  viewModel: IAvailabilityViewModelType,
})((props: Props) => {
  const { transactionId, value, valueText, onChange, holdNext, viewModel, style, localization } = props;
  const { config, is_day_chosen, asked_day, has_membership, error } = viewModel.viewData;
  const { availabilities: dates = [], tags_details: tags } = config ?? {};
  const selected = dates.find((date) => date.selected);
  const day = selected ? Date.create(selected.date) : Date.create();
  const picked = getPickedTime({ value });

  const wait = useWaiting(props);
  const openDay = (date: Date) => void wait(viewModel.onDatePress(transactionId, date));
  useEffect(() => void wait(viewModel.open(transactionId)), [wait, viewModel, transactionId]);

  const isUnseen = picked !== undefined && !!config && !(selected && hasTime(selected, picked));
  // Who has chosen another day books nothing on the former one unawares.
  const isHeld = isUnseen && is_day_chosen;
  useEffect(() => {
    if (!isHeld) return undefined;
    holdNext?.(true);
    return () => holdNext?.(false);
  }, [holdNext, isHeld]);

  const report = useSteadyCallback((choice?: TimeslotChoice[]) => choice && onChange?.(choice));
  const pick = useSteadyCallback((price: ChoiceItem) => {
    if (!isSameId(price.id, picked)) void wait(viewModel.onChoiceItemPress(price)).then(report);
  });
  const itemProps = useMemo(() => ({ tags }), [tags]);
  const title = props.title || localization.time || 'Time';
  const dayName = day.getFormatedDate({ weekday: 'long', month: 'long', year: undefined });
  const noTimes: string = localization.no_times || 'No free times in this month. Please choose another one.';
  const isNext = selected?.date !== asked_day;
  const opened = isNext ? `${localization.next_open_day || 'Next open day'}: ${dayName}` : dayName;
  const counts = (selected?.timeslots ?? []).map((time) => getPrices(time).length);
  const columns = Math.max(...counts);
  const memberPrice: string = localization.membership_price || 'Membership club';
  const memberTitle = (
    <SmallView maxFontSizeMultiplier={LARGEST} textStyle={[style.caption, style.bold_text, style.primary_text]}>
      {memberPrice}
    </SmallView>
  );
  return (
    <View style={style.container}>
      <UnseenHeading title={title} />
      <Announcement text={asked_day ? (selected ? opened : noTimes) : ''} />
      <CalendarButton date={day} style={style} onChange={openDay} />
      {isUnseen && !isHeld && valueText ? <SmallView textStyle={style.held_time}>{valueText}</SmallView> : null}
      {dates.length > 0 && (
        <ThemeContext.Provider value={LIGHT}>
          <ArrowKeys role="radiogroup" aria-label={localization.day || 'Day'} style={style.header}>
            <DatesView
              values={dates}
              itemProps={itemProps}
              btnTopPosition={arrowsAt}
              contentStyle={noGap}
              onRef={viewModel.setSectionRef}
              onPress={viewModel.onAvailabilityPress}
            />
          </ArrowKeys>
        </ThemeContext.Provider>
      )}
      <View style={style.row}>
        <View style={style.cell}>
          <SmallView maxFontSizeMultiplier={LARGEST} textStyle={style.caption}>
            {day.getFormatedDate({ weekday: 'long', year: undefined })}
          </SmallView>
        </View>
        <View style={style.cell}>
          <SmallView maxFontSizeMultiplier={LARGEST} textStyle={[style.caption, style.bold_text]}>
            {localization.standart_price || 'Standart price'}
          </SmallView>
        </View>
        {columns === 1 ? null : has_membership ? (
          <View style={style.membership_cell}>{memberTitle}</View>
        ) : (
          <SimpleButtonView
            aria-label={memberPrice}
            containerStyle={style.membership_cell}
            onPress={() => void wait(viewModel.navigateToMembership(transactionId))}
          >
            {memberTitle}
            <IconComponent
              name="kq-info-circle"
              size={style.membership_icon.width}
              color={style.membership_icon.color}
            />
          </SimpleButtonView>
        )}
      </View>
      {config && !dates.length && <SmallView textStyle={style.no_times}>{noTimes}</SmallView>}
      {!!selected?.timeslots?.length && (
        <ArrowKeys role="radiogroup" aria-label={title} columns={Math.min(...counts)} style={style.scroll_view}>
          {selected.timeslots.map((time) => (
            <TimeRowView
              key={time.time}
              value={time}
              day={dayName}
              columns={columns}
              picked={picked}
              tags={tags}
              style={style}
              localization={localization}
              onPress={pick}
            />
          ))}
        </ArrowKeys>
      )}
      <ErrorPopUpView visible={!!error} description={error} onDismiss={viewModel.onDismissError} />
    </View>
  );
});

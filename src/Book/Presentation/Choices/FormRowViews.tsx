import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hasAnswer } from '#/Book/Data/Choices/choiceItems';
import type { BookableService, ChoiceItem } from '#/Book/types';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { readWords } from '#/Core/Presentation/Components/Texts/Html/parseHtml';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { UploadFileButtonComponent } from '../Attachments/UploadFileButtonComponent';
import { AvailabilityComponent } from '../Availability/AvailabilityComponent';
import { MarkupView } from '../MarkupView';
import { MostPopularServicesComponent } from '../Search/MostPopularServicesComponent';
import { ServiceSearchComponent } from '../Search/ServiceSearchComponent';
import { setValue } from './changeItem';
import type { FormItemProps } from './types';

// Items that the customer answers in a row of the list.

/** A row of a question, with a line between it and the next one. */
export function FormRowView({ item, list, form: { style }, children }: FormItemProps & { children: ReactNode }) {
  return <View style={[style.choice_item_container, item === list.at(-1) && styles.last]}>{children}</View>;
}

/** An answer that another has taken the place of is 0, which nobody has typed. */
const getText = (item: ChoiceItem): string => (hasAnswer(item) ? String(item.value) : '');

/** Asks for a longer text. */
export function TextAreaView(props: FormItemProps) {
  const { item, list, form, change } = props;
  const isAlone = list.filter(({ type }) => type === 'text_field').length < 2;
  const value = getText(item);
  return (
    <FormRowView {...props}>
      <View style={styles.field}>
        <InputView
          multiline
          label={item.title}
          placeholder={item.customize?.obfTextAreaPlaceholder}
          value={value}
          inputStyle={[form.style.text_field, isAlone && styles.area]}
          onChangeText={(text) => {
            // The field also tells of a value that it has just been given.
            if (text !== value) change(setValue(text));
          }}
        />
      </View>
    </FormRowView>
  );
}

/** Takes the service to book, from a search or from what others book most. */
export function ServiceView({ form: { style }, change }: FormItemProps) {
  const pick = (service: BookableService) => change(setValue(service));
  return (
    <View style={style.search}>
      <ServiceSearchComponent onPress={pick} />
      <View style={style.most_popular_container}>
        <View style={style.most_popular_content}>
          <MostPopularServicesComponent onPress={pick} />
        </View>
      </View>
    </View>
  );
}

/** Takes photos. */
export const AttachmentRowView = (props: FormItemProps) => (
  <FormRowView {...props}>
    <View style={styles.field}>
      <UploadFileButtonComponent
        value={Array.isArray(props.item.value) ? (props.item.value as UploadedFile[]) : undefined}
        onChange={(files) => props.change(setValue(files))}
      />
    </View>
  </FormRowView>
);

/** Takes a time, once there is a booking to ask the free ones for. */
export function TimeslotView(props: FormItemProps) {
  const { item, form, change } = props;
  const { transactionId, localization } = form;
  if (transactionId === undefined) {
    return (
      <FormRowView {...props}>
        <View style={styles.field}>
          <SmallView>{localization.transaction_is_missing || 'Transaction is missing!'}</SmallView>
        </View>
      </FormRowView>
    );
  }
  return (
    <AvailabilityComponent
      transactionId={transactionId}
      title={item.title}
      value={item.value}
      valueText={item.value_formatted}
      holdNext={form.holdNext}
      onChange={(choice) => change(setValue(choice))}
      onLoadingStart={form.onLoadingStart}
      onLoadingEnd={form.onLoadingEnd}
    />
  );
}

/** A number between two buttons. */
export function StepperRowView(props: FormItemProps) {
  const { item, form, drawItems } = props;
  return (
    <FormRowView {...props}>
      <View style={form.style.choice_item_content}>
        <Picture {...props} />
        <Texts {...props} />
        <Control {...props} type="stepper" />
      </View>
      {drawItems([form.style.body, form.style.nested], hasAnswer(item))}
    </FormRowView>
  );
}

/** Answered by a short text. */
export function FieldRowView(props: FormItemProps) {
  const { item, form, drawItems } = props;
  return (
    <FormRowView {...props}>
      <View style={styles.field}>
        <Texts {...props} style={styles.above} />
        <Control {...props} item={{ ...item, value: getText(item) }} />
      </View>
      {drawItems([form.style.body, form.style.nested], hasAnswer(item))}
    </FormRowView>
  );
}

/** On or off, with a price. */
export function OptionRowView(props: FormItemProps) {
  const { item, form, drawItems } = props;
  const { style } = form;
  const content = (
    <>
      <Picture {...props} />
      <Texts {...props} />
      {item.display_price ? (
        <View style={style.details}>
          <SmallView textStyle={style.caption}>{item.display_price}</SmallView>
        </View>
      ) : null}
    </>
  );
  // The texts of switches and rings answer no press: these go on and off by themselves, whatever else is chosen.
  const isPressedAsWhole = item.type === 'radio' || item.type === 'checkbox';
  return (
    <FormRowView {...props}>
      {isPressedAsWhole ? (
        <Control {...props}>
          <View style={style.choice_item_content}>{content}</View>
        </Control>
      ) : (
        <View style={style.choice_item_content}>
          <Control {...props} />
          {content}
        </View>
      )}
      {drawItems([style.body, style.nested], hasAnswer(item))}
    </FormRowView>
  );
}

/** The kit's control for the item. Its texts are drawn beside it. */
function Control({ item, form, change, type, children }: FormItemProps & { type?: string; children?: ReactNode }) {
  const name = readWords(item.title ?? '');
  return (
    <View style={!children && form.style.choice_item_start}>
      <ChoiceItemView
        value={{
          ...item,
          type: type ?? item.type,
          title: '',
          description: '',
          display_price: undefined,
          choice_items: undefined,
        }}
        testID={name}
        aria-label={name}
        onChange={(_id, value) => change(setValue(value))}
      >
        {children}
      </ChoiceItemView>
    </View>
  );
}

const Picture = ({ item, form }: FormItemProps) =>
  item.image_url ? (
    <AnimatedImageView image={item.image_url} resizeMode="contain" containerStyle={form.style.choice_item_image} />
  ) : null;

function Texts({ item, form, style: containerStyle }: FormItemProps & { style?: StyleProp<ViewStyle> }) {
  const { title, description, customize } = item;
  const { style, localization, showInfo } = form;
  const info = customize?.obf_additional_info;
  return (
    <View style={containerStyle ?? style.choice_item_end}>
      {title ? (
        <View style={styles.title}>
          <View style={styles.words}>
            <MarkupView element="p" style={style.choice_item_title}>
              {title}
            </MarkupView>
          </View>
          {info ? (
            <SimpleButtonView
              aria-label={`${localization.information || 'Information'}: ${readWords(title)}`}
              hitSlop={14}
              onPress={() => showInfo(readWords(title), info)}
            >
              <IconComponent name="kq-info-circle" color={style.info.color} />
            </SimpleButtonView>
          ) : null}
        </View>
      ) : null}
      {description ? (
        <MarkupView element="small" style={style.choice_item_description}>
          {description}
        </MarkupView>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  last: { borderBottomWidth: 0 },
  field: { paddingVertical: 12 },
  area: { minHeight: 130 },
  above: { marginBottom: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flexShrink: 1 },
});

/*
 * Lays out the fields of an appointment, drawing just those that have an entry in the view model's
 * inputs. It keeps no state: values come from bookAppointment, and each change goes back through
 * update as a patch that names the changed field. The select helper covers the four fields that
 * choose from a list, and lock gives the search and select fields the same locked look. Searches
 * and the wish for a new customer are passed straight on to the view model.
 */
import { View } from 'react-native';
import type { TimeOption, Unit } from '#/Book/Data/Appointment/types';
import type { BookableService } from '#/Book/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { DatePickerView } from '#/Core/Presentation/Components/Fields/Date/DatePickerView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { SearchView } from '#/Core/Presentation/Components/Fields/Search/SearchView';
import { SelectView } from '#/Core/Presentation/Components/Fields/Select/SelectView';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { CustomerSearchView } from '../Customers/CustomerSearchView';
import type { AppointmentStyle } from './BookAppointmentScreenComponent';
import type { IBookAppointmentScreenViewModel } from './types';
import { writePrice } from './writePrice';

interface Props {
  viewModel: IBookAppointmentScreenViewModel;
  style: AppointmentStyle;
  localization: LocalizationTexts;
}

/**
 * The least that durations, times and recurring periods have in common, so that one helper can
 * serve them.
 */
interface Option {
  id: number | string;
  title: string;
}

const getTitle = (option?: Option): string => option?.title ?? '';
/**
 * Falls back to the position in the list for an entry without an id. An id of 0 is kept, since ??
 * passes over null and undefined only.
 */
const getKey = ({ id }: { id?: number | string }, index: number) => id ?? index;

export function AppointmentFieldsView({ viewModel, style, localization }: Props) {
  // Taken off the view model and called on its own, so update must work without being called as a
  // method of it. The same goes for the search functions handed to the fields below.
  const { viewData, update } = viewModel;
  // An entry in inputs makes a field appear, and its disabled flag locks it. A missing entry hides
  // the field, whatever value the appointment holds for it.
  const { inputs, bookAppointment: appointment, currencyCode } = viewData;
  // Spread into the search and select fields. Price, date and comment set disabled themselves, as
  // they don't take all three of these props.
  const lock = ({ disabled }: { disabled?: boolean }) => ({
    disabled,
    disabledStyle: style.locked,
    removeAfter: disabled,
  });
  // A function because the price field renders it itself; it is passed on only if there is a
  // currency code.
  const currency = () => <SmallView allowFontScaling={false}>{currencyCode}</SmallView>;
  // Gives nothing to draw when the field has no entry in inputs. The value is looked up by id, so
  // an equal option from a new list still counts as the chosen one. With options 540, 600 and 660
  // and an appointment at 550 the lookup finds none, and the appointment's own option is shown.
  // The name is also the key of the patch: choosing under 'to' sends { to: option }.
  const select = (
    name: 'duration' | 'recurring_option' | 'from' | 'to',
    label: string,
    options: Option[],
    containerStyle?: AppointmentStyle['cell'],
  ) =>
    inputs[name] && (
      <SelectView
        label={label}
        values={options}
        // The lists are made anew now and then. A time may be on none of them.
        value={options.find(({ id }) => id === appointment[name]?.id) ?? appointment[name]}
        getItem={getTitle}
        getKey={getKey}
        {...lock(inputs[name])}
        containerStyle={containerStyle}
        onSelect={(option: TimeOption) => update({ [name]: option })}
      />
    );
  // Clearing the service or the professional sends the key with undefined rather than leaving it
  // out, so that merging the patch removes the old value. Price text passes through writePrice,
  // and the field stays a text throughout. Price with duration and start with end share a row, and
  // if one of a pair is hidden the other stays in that row alone.
  return (
    <View style={style.fields}>
      {inputs.service && (
        <SearchView
          label={localization.service_name_label || 'Service Name'}
          value={appointment.service}
          getItem={({ name, title }: BookableService) => name || title || ''}
          getKey={getKey}
          {...lock(inputs.service)}
          clear
          isListAbove
          onSearch={viewModel.getServices}
          onSelect={(service: BookableService) => update({ service })}
          onClear={() => update({ service: undefined })}
        />
      )}
      <View style={style.row}>
        {inputs.price && (
          <InputView
            label={localization.price_label || 'Price'}
            value={appointment.price}
            disabled={inputs.price.disabled}
            keyboardType="decimal-pad"
            transformValue={writePrice}
            after={currencyCode ? currency : undefined}
            containerStyle={style.cell}
            onChangeText={(price) => update({ price })}
          />
        )}
        {select('duration', localization.duration_label || 'Duration', viewData.durationOptions, style.cell)}
      </View>
      {select('recurring_option', localization.recurring_option_label || 'Recurring Period', viewData.recurringOptions)}
      {inputs.date && (
        <DatePickerView
          placeholder={localization.date_label || 'Please choose date'}
          value={appointment.date}
          disabled={inputs.date.disabled}
          disabledStyle={style.locked}
          onChange={(date) => update({ date })}
        />
      )}
      <View style={style.row}>
        {select('from', localization.from_label || 'From', viewData.fromTimeOptions, style.cell)}
        {select('to', localization.to_label || 'To', viewData.toTimeOptions, style.cell)}
      </View>
      {inputs.client && (
        <CustomerSearchView
          label={localization.customer_name_label || 'Customer Name'}
          value={appointment.client}
          newCustomerText={localization.new_customer || 'New customer'}
          {...lock(inputs.client)}
          isListAbove
          onSearch={viewModel.getClients}
          onChange={(client) => update({ client })}
          onNewCustomer={viewModel.addNewCustomer}
        />
      )}
      {inputs.comment && (
        <InputView
          multiline
          placeholder={localization.notes_label || 'Notes for the Customer'}
          value={appointment.comment}
          disabled={inputs.comment.disabled}
          inputStyle={style.notes}
          onChangeText={(comment) => update({ comment })}
        />
      )}
      {inputs.unit && (
        <SearchView
          label={localization.professional_label || 'Professional'}
          value={appointment.unit}
          getItem={({ name }: Unit) => name}
          getKey={getKey}
          {...lock(inputs.unit)}
          clear
          isListAbove
          onSearch={viewModel.getUnits}
          onSelect={(unit: Unit) => update({ unit })}
          onClear={() => update({ unit: undefined })}
        />
      )}
    </View>
  );
}

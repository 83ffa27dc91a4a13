import { Component, type ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ILocalizationRepositoryType } from '#/Core/Frame/Contracts/localization';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { ownPropsWithout } from '#/Core/Presentation/Components/Kit/ownProps';
import { H6View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { InputView } from '../InputView';
import type { FieldHandle, InputProps } from '../types';
import { type Country, getCountryName } from './countries';
import { CountriesListView } from './CountriesListView';
import { CountryView } from './CountryView';
import { chooseCountry, followValue, type PhoneNumber, startNumber, typeText } from './phoneNumber';

interface PhoneInputProps extends Omit<InputProps, 'onFocus' | 'keyboardType' | 'before' | 'beforeStyle'> {
  /** The country to start with where the number does not tell, by its two letters. */
  code?: string;
  /** Gets the whole number as "+" and digits alone, or nothing when there are no digits. */
  onChangeText?: (number: string) => void;
  /** Gets the number as it was typed. A field that comes back shows that again. */
  onType?: (typed: PhoneNumber) => void;
  typed?: PhoneNumber;
}

interface PhoneInputState {
  value: InputProps['value'];
  code: string | undefined;
  shown: PhoneNumber;
  isListOpen: boolean;
}

const style = {
  container: { zIndex: 1 } as ViewStyle,
  btn: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 8,
    paddingHorizontal: 15,
  } as ViewStyle,
  image: {} as ViewStyle,
};

const handedOn = ownPropsWithout('code', 'typed', 'onType', 'languages');

/** How long the list stays after it is done with, in milliseconds: the pressed row can be seen. */
const CLOSING_DELAY = 200;

const dependencies = { languages: ILocalizationRepositoryType };

type Props = PhoneInputProps & BoundProps<typeof style, typeof dependencies>;

class PhoneInput extends Component<Props, PhoneInputState> {
  static getDerivedStateFromProps({ value, code }: PhoneInputProps, state: PhoneInputState): Partial<PhoneInputState> {
    let { shown } = state;
    // A screen learns the business's country late, perhaps after the customer has begun to type.
    if (code !== state.code && !shown.national) shown = startNumber(value, code);
    if (!Object.is(value, state.value)) shown = followValue(value, shown);
    return { value, code, shown };
  }

  state: PhoneInputState = {
    value: this.props.value,
    code: this.props.code,
    shown: startNumber(this.props.value, this.props.code, this.props.typed),
    isListOpen: false,
  };

  private field?: FieldHandle;
  private closing?: ReturnType<typeof setTimeout>;

  override componentWillUnmount(): void {
    clearTimeout(this.closing);
  }

  private keepField = (field: FieldHandle): void => {
    this.field = field;
    this.props.getRef?.(field);
  };

  private type = (text: string): void => {
    // The field reports each text that it is given, too.
    if (text === this.state.shown.national) return;
    const { shown, number } = typeText(text, this.state.shown);
    this.setState({ shown });
    // The field is set also when the number stays the same: it may have been pasted over its own digits.
    if (shown.national !== text) this.field?.setValue(shown.national);
    this.props.onType?.(shown);
    this.props.onChangeText?.(number);
  };

  private choose = (country: Country): void => {
    const { shown, number } = chooseCountry(country, this.state.shown);
    this.setState({ shown });
    this.props.onType?.(shown);
    this.props.onChangeText?.(number);
    this.closeList();
  };

  private toggleList = (): void => {
    if (this.state.isListOpen) return this.closeList();
    clearTimeout(this.closing);
    this.setState({ isListOpen: true });
  };

  private closeList = (): void => {
    if (!this.state.isListOpen) return;
    clearTimeout(this.closing);
    this.closing = setTimeout(() => this.setState({ isListOpen: false }), CLOSING_DELAY);
  };

  override render(): ReactNode {
    return (
      <>
        <InputView
          {...handedOn(this.props)}
          containerStyle={[this.props.style.container, this.props.containerStyle]}
          keyboardType="phone-pad"
          value={this.state.shown.national}
          // A new function each time: the field would take an old one for the same, and go on showing the last country.
          before={() => this.drawButton()}
          beforeStyle={styles.before}
          getRef={this.keepField}
          onFocus={this.closeList}
          onChangeText={this.type}
        />
        <CountriesListView visible={this.state.isListOpen} onPress={this.choose} onClose={this.closeList} />
      </>
    );
  }

  private drawButton(): ReactNode {
    const { style: look, label, placeholder, disabled, languages, 'aria-label': fieldName = label } = this.props;
    const { country } = this.state.shown;
    const { iso2, dialCode } = country;
    const name = getCountryName(country, languages.getLanguage().value);
    return (
      <PressArea
        role="button"
        aria-label={[fieldName || placeholder, name, dialCode].filter(Boolean).join(' ')}
        aria-expanded={this.state.isListOpen}
        disabled={disabled}
        style={[look.btn, disabled && { opacity: 0.4 }]}
        onPress={this.toggleList}
      >
        <CountryView code={iso2} containerStyle={look.image} />
        <H6View role="none" allowFontScaling={false} textStyle={styles.dialCode}>
          {dialCode}
        </H6View>
      </PressArea>
    );
  }
}

/** A text field for a phone number, with its country in front. */
export const PhoneInputView = kitView(Configuration.ComponentNames.phoneInput, style, dependencies)(PhoneInput);

const styles = StyleSheet.create({
  // The button fills it.
  before: { paddingHorizontal: 0 },
  dialCode: { marginBottom: 0 },
});

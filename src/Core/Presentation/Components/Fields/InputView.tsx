import { Component, type ReactNode } from 'react';
import { type BlurEvent, type FocusEvent, StyleSheet, TextInput, View } from 'react-native';

import { followAutofill } from '../../../../Platform/autofill';
import { PressArea } from '../../../../Platform/PressArea';
import { Configuration } from '../../../Frame/Binding/Configuration';
import type { BoundProps } from '../../../Frame/Binding/types';
import { DenseButtonView } from '../Buttons/DenseButtonView';
import { IconComponent } from '../Images/IconComponent';
import { kitView } from '../Kit/kitView';
import { ownPropsWithout } from '../Kit/ownProps';

import { FieldBox } from './FieldBox';
import { FieldFocus } from './FieldFocus';
import { FieldLabel } from './FieldLabel';
import { FieldMessage } from './FieldMessage';
import { type Compared, getLook, isToAdopt, looks, toText } from './fieldRules';
import { getFieldStyle } from './fieldStyles';
import type { FieldHandle, InputProps } from './types';

type Props = InputProps & BoundProps<typeof getFieldStyle>;

interface State {
  text: string;
  /** What the caller or a validation has said last. */
  error: string;
  isFocused: boolean;
  isHovered: boolean;
  /** The browser has filled the field in, and tells nobody with what before the first click or key. */
  isAutofilled: boolean;
}

/** When one of these changes, the caller may have an answer to what was typed. */
const answers = ['value', 'placeholder', 'onChangeText', 'verify', 'transformValue'] as const;

const handedOn = ownPropsWithout(
  'value',
  'label',
  'hint',
  'innerHint',
  'verify',
  'validateOnInput',
  'validateOnBlur',
  'extError',
  'noErrorPlaceholder',
  'transformValue',
  'before',
  'after',
  'beforeStyle',
  'afterStyle',
  'containerStyle',
  'inputStyle',
  'clear',
  'onClear',
  'disabled',
  'disableAutofocus',
  'getRef',
  'ignoreNumberValidation',
);

/**
 * The text field of all forms. Its text follows `value`, and its error is the last word of whoever had one: the caller,
 * or `verify` at a change or when the field is left.
 */
class Input extends Component<Props, State> {
  state: State = {
    text: toText(this.props.value),
    error: this.props.extError || '',
    isFocused: false,
    isHovered: false,
    isAutofilled: false,
  };

  private field: TextInput | null = null;
  private endAutofill: (() => void) | undefined = undefined;
  private compared: Compared | undefined = undefined;

  private readonly handle: FieldHandle = {
    focus: () => this.field?.focus(),
    blur: () => this.field?.blur(),
    setValue: (text) => {
      this.setState({ text });
      this.compared = { value: this.props.value, text };
      return text;
    },
  };
  private readonly focus = new FieldFocus(this.handle.focus);

  override componentDidMount(): void {
    this.follow();
    // Whatever `verify` says to an empty text: a form does not open with complaints.
    this.showCallersError();
  }

  override componentDidUpdate(previous: Props, { isFocused }: State): void {
    const { props, state } = this;
    if (isFocused !== state.isFocused || answers.some((name) => props[name] !== previous[name])) this.follow();
    if ((props.extError || '') !== (previous.extError || '')) this.showCallersError();
  }

  override componentWillUnmount(): void {
    this.focus.end();
    this.endAutofill?.();
  }

  private follow(): void {
    const { value } = this.props;
    const { text } = this.state;
    const isNews = isToAdopt(text, value, this.compared);
    this.compared = { value, text: isNews ? this.change(toText(value)) : text };
  }

  private showCallersError(): void {
    const error = this.props.extError || '';
    this.setState((state) => (state.error === error ? null : { error }));
  }

  private verify(text: string): void {
    const { verify } = this.props;
    this.setState({ error: (typeof verify === 'function' && verify(text)) || '' });
  }

  /** Whatever the text comes from. Returns what is shown of it. */
  private change = (given: string): string => {
    const { transformValue, validateOnInput, validateOnBlur, onChangeText } = this.props;
    const text = transformValue ? transformValue(given) : given;
    this.setState({ text });
    if (validateOnInput && !validateOnBlur) this.verify(text);
    onChangeText?.(text);
    return text;
  };

  private clear = (): void => {
    this.change('');
    this.props.onClear?.();
    this.focus.focusLater(100);
  };

  private enter = (event: FocusEvent): void => {
    const { props } = this;
    const { label, placeholder, keyboardType, textContentType } = props;
    this.focus.enter({ props: { testID: this.getTestID(), label, placeholder, keyboardType, textContentType } });
    if (props.disabled) return;
    if (props.disableAutofocus) this.field?.blur();
    else this.setState({ isFocused: true });
    props.onFocus?.(event);
  };

  private leave = (event: BlurEvent): void => {
    if (this.props.disableAutofocus) return this.focus.withdraw();
    this.focus.leave(event, () => {
      const { disabled, validateOnBlur, onBlur } = this.props;
      this.setState({ isFocused: false });
      if (disabled) return;
      if (validateOnBlur) this.verify(this.state.text);
      onBlur?.(event);
    });
  };

  private hover = (isHovered: boolean): void => this.setState({ isHovered });

  /** The platform's field is another one once it takes several lines. */
  private attach = (field: TextInput | null): void => {
    if (!field || field === this.field) return;
    this.field = field;
    this.endAutofill?.();
    this.endAutofill = followAutofill(field, (isAutofilled) => this.setState({ isAutofilled }));
    this.props.getRef?.(this.handle);
  };

  private getTestID(): string {
    const { testID, label, placeholder } = this.props;
    return `input-${testID || label || placeholder || ''}`;
  }

  override render(): ReactNode {
    const { props } = this;
    const { style, label, hint, disabled, noErrorPlaceholder } = props;
    const { error, isFocused, isHovered } = this.state;
    return (
      <View style={[style.container, props.containerStyle]}>
        <FieldBox
          {...props}
          look={getLook(error, !disabled && (isFocused || isHovered))}
          onHover={this.hover}
          onPressAfter={this.handle.focus}
          cover={this.drawPressTarget()}
        >
          <View style={styles.cell}>
            {this.drawField()}
            {label ? this.drawLabel(label) : null}
          </View>
          {this.drawClearButton()}
        </FieldBox>
        <FieldMessage error={error} hint={hint} noErrorPlaceholder={noErrorPlaceholder} style={style} />
      </View>
    );
  }

  private drawField(): ReactNode {
    const { props } = this;
    const { style, label, placeholder, disabled, before, after, editable = !disabled } = props;
    const { text, error, isFocused, isHovered } = this.state;
    return (
      <TextInput
        aria-label={label || placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        blurOnSubmit={false}
        {...handedOn(props)}
        {...(!editable && { tabIndex: -1, 'aria-hidden': !disabled })}
        ref={this.attach}
        testID={this.getTestID()}
        aria-invalid={Boolean(error)}
        aria-disabled={disabled}
        allowFontScaling={false}
        caretHidden={false}
        editable={editable}
        value={text}
        placeholderTextColor={(disabled ? style.textInputDisabled : style.textInput).color}
        style={[
          style.textInput,
          props.inputStyle,
          isHovered && style.textInputHovered,
          (isFocused || before || after || text) && style.textInputFocused,
          disabled && style.textInputDisabled,
        ]}
        onChangeText={this.change}
        onFocus={this.enter}
        onBlur={this.leave}
      />
    );
  }

  private drawLabel(label: string): ReactNode {
    const { style, placeholder, disabled } = this.props;
    const { text, error, isFocused, isAutofilled } = this.state;
    return (
      <FieldLabel
        text={label}
        isFloated={Boolean(text || placeholder) || isAutofilled || (isFocused && !disabled)}
        look={disabled ? looks.resting : getLook(error, isFocused)}
        style={disabled ? { ...style.label, ...style.textInputDisabled } : style.label}
        focusedColor={style.inputContainerFocused.borderColor}
      />
    );
  }

  /**
   * For a field that others fill in, a picker for instance. It tells the press and does not look focused: no blur would
   * end that.
   */
  private drawPressTarget(): ReactNode {
    const { label, placeholder, editable, disabled, onFocus } = this.props;
    if (editable !== false || disabled) return null;
    return (
      <PressArea
        role="button"
        aria-label={[label || placeholder, this.state.text].filter(Boolean).join(' ')}
        style={StyleSheet.absoluteFill}
        onPress={(event) => onFocus?.(event as unknown as FocusEvent)}
      />
    );
  }

  private drawClearButton(): ReactNode {
    const { style, clear, disabled, editable, localization } = this.props;
    if (!clear || disabled || editable === false || !this.state.text) return null;
    return (
      <DenseButtonView
        aria-label={localization.clear || 'Clear'}
        hitSlop={5}
        containerStyle={[styles.clear, style.clearBtn]}
        onPress={this.clear}
      >
        <IconComponent name="kq-close-cancel" size={10} />
      </DenseButtonView>
    );
  }
}

/** A text field with a floating label. */
export const InputView = kitView(Configuration.ComponentNames.input, getFieldStyle)(Input);

const styles = StyleSheet.create({
  cell: { flexGrow: 1, flexShrink: 1 },
  clear: { minHeight: 48 },
});

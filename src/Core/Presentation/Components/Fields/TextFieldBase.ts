import { Component } from 'react';
import type { BlurEvent, FocusEvent, TextInput } from 'react-native';

import { followAutofill } from '../../../../Platform/autofill';

import { FieldFocus } from './FieldFocus';
import { type Compared, isToAdopt, toText } from './fieldRules';
import type { FieldHandle, InputProps } from './types';

interface TextFieldState {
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

/**
 * What a text field knows of itself; whoever extends it draws it. Its text follows `value`, and its error is the last word
 * of whoever had one: the caller, or `verify` at a change or when the field is left.
 */
export abstract class TextFieldBase<P extends InputProps> extends Component<P, TextFieldState> {
  state: TextFieldState = {
    text: toText(this.props.value),
    error: this.props.extError || '',
    isFocused: false,
    isHovered: false,
    isAutofilled: false,
  };

  private field: TextInput | null = null;
  private endAutofill: (() => void) | undefined = undefined;
  private compared: Compared | undefined = undefined;

  protected readonly handle: FieldHandle = {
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

  override componentDidUpdate(previous: P, { isFocused }: TextFieldState): void {
    const { props, state } = this;
    if (isFocused !== state.isFocused || answers.some((name) => props[name] !== previous[name])) this.follow();
    if ((props.extError || '') !== (previous.extError || '')) this.showCallersError();
  }

  override componentWillUnmount(): void {
    this.focus.end();
    this.endAutofill?.();
    this.field = null;
  }

  private follow(): void {
    const { value } = this.props;
    const { text } = this.state;
    const isNews = isToAdopt(text, value, this.compared);
    this.compared = { value, text: isNews ? this.change(toText(value)) : text };
  }

  private showCallersError(): void {
    const error: string = this.props.extError || '';
    this.setState((state) => (state.error === error ? null : { error }));
  }

  private verify(text: string): void {
    const { verify } = this.props;
    this.setState({ error: (typeof verify === 'function' && verify(text)) || '' });
  }

  /** Whatever the text comes from. Returns what is shown of it. */
  protected change = (given: string): string => {
    const { transformValue, validateOnInput, validateOnBlur, onChangeText } = this.props;
    const text = transformValue ? transformValue(given) : given;
    this.setState({ text });
    if (validateOnInput && !validateOnBlur) this.verify(text);
    onChangeText?.(text);
    return text;
  };

  protected clear = (): void => {
    this.change('');
    this.props.onClear?.();
    this.focus.focusLater(100);
  };

  protected enter = (event: FocusEvent): void => {
    const { props } = this;
    const { label, placeholder, keyboardType, textContentType } = props;
    this.focus.enter({ props: { testID: this.getTestID(), label, placeholder, keyboardType, textContentType } });
    if (props.disabled) return;
    if (props.disableAutofocus) this.field?.blur();
    else this.setState({ isFocused: true });
    props.onFocus?.(event);
  };

  protected leave = (event: BlurEvent): void => {
    if (this.props.disableAutofocus) return this.focus.withdraw();
    this.focus.leave(event, () => {
      const { disabled, validateOnBlur, onBlur } = this.props;
      this.setState({ isFocused: false });
      if (disabled) return;
      if (validateOnBlur) this.verify(this.state.text);
      onBlur?.(event);
    });
  };

  protected hover = (isHovered: boolean): void => this.setState({ isHovered });

  /** The platform's field is another one once it takes several lines. */
  protected attach = (field: TextInput | null): void => {
    if (!field || field === this.field) return;
    this.field = field;
    this.endAutofill?.();
    this.endAutofill = followAutofill(field, (isAutofilled) => this.setState({ isAutofilled }));
    this.props.getRef?.(this.handle);
  };

  protected getTestID(): string {
    const { testID, label, placeholder } = this.props;
    return `input-${testID || label || placeholder || ''}`;
  }
}

import { Component } from 'react';
import type { BlurEvent, FocusEvent, TextInputInstance } from 'react-native';
import { followAutofill } from '#/Platform/Focus/autofill';
import { keepCaret } from '#/Platform/Focus/keepCaret';
import { FieldFocus } from './FieldFocus';
import { isSame, toText } from './fieldRules';
import type { FieldHandle, InputProps } from './types';

interface TextFieldState {
  text: string;
  /** What the caller or a validation has said last. */
  error: string;
  isFocused: boolean;
  isHovered: boolean;
  /** The browser has filled the field in. It gives the text to scripts only after the first click or key. */
  isAutofilled: boolean;
}

/**
 * The state of a text field; its subclasses draw it. A new `value` takes the place of the text at once. One
 * that stands does so when the field is left: its caller may be late, or let through only a part of what is typed. The
 * error is the latest of two: that of the caller, and that of `verify` at a change or when the field is left.
 */
export abstract class TextFieldBase<P extends InputProps> extends Component<P, TextFieldState> {
  state: TextFieldState = {
    text: toText(this.props.value),
    error: this.props.extError || '',
    isFocused: false,
    isHovered: false,
    isAutofilled: false,
  };

  private field: TextInputInstance | null = null;
  private endAutofill: (() => void) | undefined = undefined;

  protected readonly handle: FieldHandle = {
    focus: () => this.field?.focus(),
    blur: () => {
      this.focus.letGo();
      this.field?.blur();
    },
    setValue: (text) => {
      keepCaret(this.field);
      this.setState({ text });
      return text;
    },
  };
  private readonly focus = new FieldFocus(this.handle.focus);

  override componentDidMount(): void {
    this.adopt();
    // Whatever `verify` says to an empty text: a form does not open with complaints.
    this.showCallersError();
  }

  override componentDidUpdate(previous: P, { isFocused }: TextFieldState): void {
    const { value, extError } = this.props;
    if (!Object.is(value ?? undefined, previous.value ?? undefined)) this.adopt();
    // Settled here and not in the event: the last change of the text may have come together with it.
    if (isFocused && !this.state.isFocused) this.settle();
    if ((extError || '') !== (previous.extError || '')) this.showCallersError();
  }

  override componentWillUnmount(): void {
    this.focus.end();
    this.endAutofill?.();
    this.field = null;
  }

  private adopt(): void {
    const { value } = this.props;
    if (!isSame(this.state.text, value)) this.change(toText(value));
  }

  /** Shows the value that stands; its caller knows it. One who gives none leaves the text to the user. */
  private settle(): void {
    const { value, disabled, validateOnInput, validateOnBlur } = this.props;
    const isKept = (value ?? undefined) === undefined || isSame(this.state.text, value);
    const text = isKept ? this.state.text : this.transform(toText(value));
    this.setState({ text });
    if (validateOnBlur ? !disabled : validateOnInput && !isKept) this.verify(text);
  }

  private showCallersError(): void {
    const error: string = this.props.extError || '';
    this.setState((state) => (state.error === error ? null : { error }));
  }

  private verify(text: string): void {
    const { verify } = this.props;
    this.setState({ error: (typeof verify === 'function' && verify(text)) || '' });
  }

  private transform(text: string): string {
    const { transformValue } = this.props;
    return transformValue ? transformValue(text) : text;
  }

  /** Takes over a text, whether the customer has typed it or something else has set it. */
  protected change = (given: string): void => {
    const { validateOnInput, validateOnBlur, onChangeText } = this.props;
    const text = this.transform(given);
    if (text !== given) keepCaret(this.field);
    this.setState({ text });
    if (validateOnInput && !validateOnBlur) this.verify(text);
    onChangeText?.(text);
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
      this.setState({ isFocused: false });
      if (!this.props.disabled) this.props.onBlur?.(event);
    });
  };

  protected hover = (isHovered: boolean): void => this.setState({ isHovered });

  /** The platform's field is another one once it takes several lines. */
  protected attach = (field: TextInputInstance | null): void => {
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

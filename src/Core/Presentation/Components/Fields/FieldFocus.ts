import type { BlurEvent } from 'react-native';
import { type FocusedField, focusedRef } from './focusedRef';

/** Phones take the focus from a field that has just got it, for instance when the keyboard moves the screen. */
const EARLY = 300;
/** After that time another field that takes the focus has told so. */
const MOMENT = 50;

/** Follows the focus of one text field, and gives it back when it goes without a reason. */
export class FieldFocus {
  private told: FocusedField | undefined = undefined;
  private enteredAt = 0;
  private isGivenBack = false;
  private timer: ReturnType<typeof setTimeout> | undefined = undefined;

  constructor(private readonly focus: () => void) {}

  enter(field: FocusedField): void {
    clearTimeout(this.timer);
    focusedRef.current = this.told = field;
    // What takes the focus away again and again wins in the end.
    if (!this.isGivenBack) this.enteredAt = Date.now();
    this.isGivenBack = false;
  }

  /** Calls back once it is clear that the focus has gone for good. */
  leave({ nativeEvent }: BlurEvent, onLeft: () => void): void {
    this.withdraw();
    // The browser names what has the focus now, be it a button: a customer who tabs through a form is not held back.
    const isTaken = Boolean((nativeEvent as { relatedTarget?: unknown }).relatedTarget);
    if (isTaken || Date.now() - this.enteredAt >= EARLY) return onLeft();
    this.later(MOMENT, () => {
      if (focusedRef.current) return onLeft();
      this.isGivenBack = true;
      this.focus();
    });
  }

  /** The focus is about to be taken away on purpose. */
  letGo(): void {
    this.enteredAt = 0;
  }

  focusLater(time: number): void {
    this.later(time, this.focus);
  }

  /** Takes this field out of `focusedRef`. Another field that has taken its place stays. */
  withdraw(): void {
    if (focusedRef.current === this.told) focusedRef.current = undefined;
  }

  end(): void {
    clearTimeout(this.timer);
    this.withdraw();
  }

  private later(time: number, call: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(call, time);
  }
}

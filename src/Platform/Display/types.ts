export interface AlertButton {
  text: string;
  /** Pressed also by Escape, Back and a press outside the alert. Without such a button only its buttons close it. */
  isWayOut?: boolean;
  onPress?(): void;
}

export interface AlertOptions {
  title?: string;
  message?: string;
  /** Without buttons the alert gets one "OK", so that there is always a way out. */
  buttons?: AlertButton[];
}

/** The business's look for what the browser draws in place of the phone's system. Colours and font families of CSS. */
export interface PageStyle {
  ground?: string;
  text?: string;
  /** Of what can be pressed. */
  accent?: string;
  font?: string;
  /** A family that holds the bold letters alone. */
  bold?: string;
}

/** A font file: an address, or what `require` gives for a packaged one. */
export type FontSource = string | number;

export type SchemeName = 'default' | 'light' | 'dark';

/** What a part of the screen is drawn in. */
export interface Scheme {
  scheme: SchemeName;
}

/** Hex, or "rgb(r, g, b)" where it comes from the server. */
export interface SchemeColors {
  empty_background_color: string;
  /** The configured colour of texts, whatever the scheme. */
  default_text: string;
  /** Black or white as soon as the scheme is "light" or "dark". */
  text: string;
  background: string;
  primary: string;
  secondary: string;
  background_gradient?: readonly string[];
  background_gradient_locations?: readonly number[];
}

export interface ColorScheme extends Scheme {
  /** "dark" means dark signs, for a bright background. */
  status_bar_color: 'dark' | 'light';
  colors: SchemeColors;
}

/** What is left out or empty takes its default. */
export interface ColorSchemeChange {
  scheme?: SchemeName | '';
  colors?: Partial<SchemeColors>;
}

export interface BorderStyle {
  borderBottomWidth: number;
  borderBottomColor: string;
  borderStyle: 'solid';
}

/** What notches and system bars take of the screen, in points. */
export interface ScreenOffset {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

export interface ShadowStyle {
  /** Android draws its own shadow from this alone. */
  elevation: number;
  shadowColor: string;
  shadowOffset: { width: number; height: number };
  shadowOpacity: number;
  shadowRadius: number;
}

/** A style record, or a list of them that may hold further lists and gaps. */
export type ColoredStyle = { color?: unknown } | readonly ColoredStyle[] | null | undefined | false | '';

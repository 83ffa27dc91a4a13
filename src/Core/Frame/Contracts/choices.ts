import type { KeyboardTypeOptions } from 'react-native';

// What the server asks a customer, as it comes over the wire: trees of items, and groups of them. Modules that know more
// of an item extend the record; copies that the kit hands back keep every field.

/** One question, option or amount. */
export interface ChoiceItem {
  /** Unlike that of any other item in its list. */
  id: number | string;
  /**
   * What the item is drawn as: "check" is a switch, "select" and "radio" are rings with a dot, and "checkbox", "input",
   * "text" and "stepper" are what they are called. Modules have views of their own for further types.
   */
  type: string;
  title?: string;
  /** May hold markup. */
  description?: string;
  /** A price as it is shown. */
  display_price?: string;
  /**
   * The customer's answer: 1 or 0 for what is on or off, a number for a stepper, a text for a field. Absent until there
   * is one.
   */
  value?: unknown;
  disabled?: boolean;
  min_value?: number;
  max_value?: number;
  customize?: ChoiceItemLook;
  /** Asked only while the item has a value that is neither 0 nor empty. */
  choice_items?: ChoiceItem[];
}

/** How the server wants an item to look. */
interface ChoiceItemLook {
  /** "reverse" puts the text before the switch or the box. */
  dir?: string;
  /** Of the dot in a ring. */
  color?: string;
  /** This and what follows is for fields. */
  label?: string;
  placeholder?: string;
  prefix?: string;
  suffix?: string;
  keyboardType?: KeyboardTypeOptions;
  /** Shown when a number is below `min_value`. */
  validation_error_message?: string;
}

/** A titled group of items. */
export interface Choice {
  title?: string;
  description?: string;
  choice_items?: ChoiceItem[];
}

import type { Token } from '../Container/types';

/** What the business asks of one field of a form. */
export interface ValidationRule {
  /** The field's key. */
  name: string;
  /** Plain, or between slashes and with flags: "/^[a-z]+$/i". It may match anywhere in the text. */
  regex?: string;
  required?: boolean;
}

/** The rules of one form by field. */
export type FieldRules = Record<string, ValidationRule>;

export interface IValidationRepository {
  preload(): Promise<void>;
  /** Nothing for a form without rules, and as long as they are not loaded. */
  get(path: string): FieldRules | undefined;
}

export const IValidationRepositoryType: Token<IValidationRepository> = { description: 'IValidationRepository' };

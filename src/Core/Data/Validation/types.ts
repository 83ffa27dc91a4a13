import type { Token } from '../../Frame/Container/types';

/** What the business asks of one field of a form. */
export interface ValidationRule {
  /** The field's key. */
  name: string;
  /** Plain, or between slashes and with flags: "/^[a-z]+$/i". It may match anywhere in the text. */
  regex?: string;
  required?: boolean;
}

/** The rules of one form, as the server sends them. */
export interface FormRules {
  /** The form's name, such as "register". */
  path: string;
  fields: ValidationRule[];
}

/** The rules of one form by field. */
export type FieldRules = Record<string, ValidationRule>;

export interface IValidationRepository {
  preload(): Promise<void>;
  /** Nothing for a form without rules, and as long as they are not loaded. */
  get(path: string): FieldRules | undefined;
}

export const IValidationRepositoryType: Token<IValidationRepository> = { description: 'IValidationRepository' };

export interface FieldValidation {
  error: boolean;
  required: boolean;
}

export type ValidationResult<Field extends string = string> = Record<Field, FieldValidation>;

export interface IValidateUseCase {
  /** Checks the fields of a form, each for itself. A field without a rule is fine. */
  execute<Field extends string>(path: string, values: Record<Field, string | undefined>): ValidationResult<Field>;
}

export const IValidateUseCaseType: Token<IValidateUseCase> = { description: 'IValidateUseCase' };

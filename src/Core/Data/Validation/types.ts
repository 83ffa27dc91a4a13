import type { Token } from '#/Core/Frame/Container/types';
import type { ValidationRule } from '#/Core/Frame/Contracts/validation';

/** The rules of one form, as the server sends them. */
export interface FormRules {
  /** The form's name, such as "register". */
  path: string;
  fields: ValidationRule[];
}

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

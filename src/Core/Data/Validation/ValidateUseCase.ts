import { injectable } from '#/Core/Frame/Container/injectable';
import { IDebugRepositoryType, type IDebugRepository } from '#/Core/Frame/Contracts/debug';
import {
  IValidationRepositoryType,
  type IValidationRepository,
  type ValidationRule,
} from '#/Core/Frame/Contracts/validation';
import { fitsRule } from './fitsRule';
import type { FieldValidation, IValidateUseCase, ValidationResult } from './types';

@injectable({ dependencies: [IValidationRepositoryType, IDebugRepositoryType] })
export class ValidateUseCase implements IValidateUseCase {
  constructor(
    private readonly validations: IValidationRepository,
    private readonly debug: IDebugRepository,
  ) {}

  execute<Field extends string>(path: string, values: Record<Field, string | undefined>): ValidationResult<Field> {
    const rules = this.validations.get(path);
    if (!rules) this.report(`No validations for path ${path}`);
    const fields = Object.entries<string | undefined>(values);
    const results = fields.map(([field, text]) => [field, this.check(text || '', rules?.[field])]);
    return Object.fromEntries(results) as ValidationResult<Field>;
  }

  private check(text: string, rule: ValidationRule | undefined): FieldValidation {
    if (!rule) return { error: false, required: false };
    return { error: !this.fits(text, rule), required: Boolean(rule.required) };
  }

  /** A pattern that cannot be read accepts everything: the customer could not correct it. */
  private fits(text: string, rule: ValidationRule): boolean {
    try {
      return fitsRule(text, rule);
    } catch (error) {
      this.report(`Unusable pattern for field ${rule.name}: ${String(error)}`);
      return true;
    }
  }

  private report(data: string): void {
    this.debug.send({ type: 'validation_error', data });
  }
}

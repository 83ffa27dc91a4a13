import { fitsRule } from '#/Core/Data/Validation/fitsRule';
import { passwordRule } from '../seed/validations';
import type { Studio } from '../studio';
import { Refusal } from './refusal';

/** Holds the fields of a form to the rules that the device has too. Fields without a rule are fine. */
export function expectFields({ records }: Studio, form: string, values: Record<string, unknown>): void {
  const rules = records.validation.find(({ path }) => path === form)?.fields ?? [];
  for (const rule of rules) {
    const value = values[rule.name];
    if (!(rule.name in values) || fitsRule(typeof value === 'string' ? value : '', rule)) continue;
    throw new Refusal(
      400,
      rule.name === 'password' ? passwordRule : `Please check your ${rule.name.replaceAll('_', ' ')}.`,
    );
  }
}

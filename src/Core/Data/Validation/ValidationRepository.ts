import { injectable } from '#/Core/Frame/Container/injectable';
import { IAPIHTTPDataSourceType, type IAPIHTTPDataSource } from '#/Core/Frame/Contracts/server';
import type { FieldRules, IValidationRepository } from '#/Core/Frame/Contracts/validation';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { FormRules } from './types';

/** The server's rules for what customers enter, by form. */
@injectable({ type: 'singleton', dependencies: [IAPIHTTPDataSourceType] })
export class ValidationRepository implements IValidationRepository {
  private readonly validations = new Observable<Record<string, FieldRules>>({});

  constructor(private readonly api: IAPIHTTPDataSource) {}

  async preload(): Promise<void> {
    const { data } = await this.api.get<FormRules[]>({ path: 'validations', outlivesSession: true });
    const forms = (data ?? []).map(({ path, fields }) => [path, Object.fromEntries(fields.map((f) => [f.name, f]))]);
    this.validations.next(Object.fromEntries(forms));
  }

  get(path: string): FieldRules | undefined {
    return this.validations.value[path];
  }
}

import { CHECKOUT_NOTES, type Id } from '#/Book/types';
import { Turns } from '#/Core/Data/Storage/Turns';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IStorageDataSourceType, type IStorageDataSource } from '#/Core/Frame/Contracts/storage';
import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import type { CheckoutNote, ICheckoutNotes } from '../types';

@injectable({ type: 'singleton', dependencies: [IStorageDataSourceType] })
export class CheckoutNotes implements ICheckoutNotes {
  private readonly turns = new Turns();

  constructor(private readonly storage: IStorageDataSource) {}

  async list(): Promise<CheckoutNote[]> {
    return (await this.storage.get<CheckoutNote[]>(CHECKOUT_NOTES)) ?? [];
  }

  async find(id: Id): Promise<CheckoutNote | undefined> {
    return (await this.list()).find((note) => isSameId(note.id, id));
  }

  keep(note: CheckoutNote): Promise<void> {
    return this.replace(note.id, note);
  }

  drop(id: Id): Promise<void> {
    return this.replace(id);
  }

  private replace(id: Id, ...notes: CheckoutNote[]): Promise<void> {
    const save = async () => {
      const others = (await this.list()).filter((note) => !isSameId(note.id, id));
      const kept = [...others, ...notes];
      await this.storage.set(CHECKOUT_NOTES, kept.length ? kept : null);
    };
    return this.turns.take(CHECKOUT_NOTES, save).catch(reportError);
  }
}

/*
 * Holds a list of notes under one storage key and falls back to memory for those that a failed
 * write leaves out. `list` merges both places, and `find` searches that result. `keep` and `drop`
 * share `replace`, which reads, changes and writes the list within one turn for the key.
 */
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
  /**
   * What the device refuses to store, as a full one does. All else is read anew each time: a note that another window has
   * dropped is gone.
   */
  private unstored: CheckoutNote[] = [];

  constructor(private readonly storage: IStorageDataSource) {}

  async list(): Promise<CheckoutNote[]> {
    const stored = await this.storage.get<CheckoutNote[]>(CHECKOUT_NOTES).catch(reportError);
    // A note in memory wins over a stored one with the same id, so no note is listed from both.
    return [...without(stored ?? [], ...this.unstored), ...this.unstored];
  }

  async find(id: Id): Promise<CheckoutNote | undefined> {
    return (await this.list()).find((note) => isSameId(note.id, id));
  }

  keep(note: CheckoutNote): Promise<void> {
    return this.replace(note, note);
  }

  drop(id: Id): Promise<void> {
    return this.replace({ id });
  }

  private replace(former: { id: Id }, ...notes: CheckoutNote[]): Promise<void> {
    return this.turns.take(CHECKOUT_NOTES, async () => {
      const kept = [...without(await this.list(), former), ...notes];
      try {
        await this.storage.set(CHECKOUT_NOTES, kept.length ? kept : null);
        // `kept` came from `list`, so this write has stored the notes from memory too.
        this.unstored = [];
      } catch (error) {
        // Only this change goes to memory: with all of `kept` there, a stored note would outlive
        // its removal by another window.
        this.unstored = [...without(this.unstored, former), ...notes];
        reportError(error);
      }
    });
  }
}

const without = (notes: CheckoutNote[], ...others: { id: Id }[]): CheckoutNote[] =>
  notes.filter(({ id }) => !others.some((other) => isSameId(other.id, id)));

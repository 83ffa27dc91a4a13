import type { IBaseCoordinator } from '../Contracts/navigation';
import { whileHere } from './whileHere';

/** Loads what a screen needs before it opens, for one screen at a time. */
export class Openings {
  private latest = {};

  constructor(private readonly coordinator: Pick<IBaseCoordinator, 'onLeave'>) {}

  /** Nothing for customers who have gone elsewhere or pressed something else meanwhile: they want that. */
  async whileWanted<T>(loading: Promise<T>): Promise<T | undefined> {
    const opening = (this.latest = {});
    const loaded = await whileHere(this.coordinator, loading);
    return opening === this.latest ? loaded : undefined;
  }
}

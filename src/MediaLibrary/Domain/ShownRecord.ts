import { isSameId } from '#/Core/Frame/Helpers/isSameId';
import { Observable } from '#/Core/Frame/Observables/Observable';
import type { Handle } from '#/Core/Frame/Observables/ownership';
import { runOnBackground } from '#/Core/Frame/Timing/runOnBackground';
import type { MediaId } from '../types';
import type { LoadState } from './types';

/** Where the repository holds the record. */
type Source<T> = Pick<Observable<T | null>, 'value' | 'observe'>;

/** What a screen shows of the record that it is about. The repository holds one at a time, and may go on to others. */
export class ShownRecord<T extends { id: MediaId }> {
  readonly state = new Observable<LoadState<T>>({ loading: false });
  id: MediaId = '';
  private following: Handle | undefined;
  private latest: object | undefined;

  constructor(private readonly owner: object) {}

  /**
   * Turns to the record, with what is `held` of it already. `prepare` gets it once it is loaded, and the loading lasts
   * until that is done.
   */
  load(
    id: MediaId,
    held: T | null,
    getSource: () => Promise<Source<T>>,
    prepare?: (record: T) => Promise<unknown>,
  ): Observable<LoadState<T>> {
    this.id = id;
    const { data } = this.state.value;
    // What an earlier load brings must neither end this one nor take its place.
    const turn = (this.latest = {});
    const update = (change: Partial<LoadState<T>>) => this.latest === turn && this.state.update(change);
    this.state.next({ loading: true, data: isSameId(data?.id, id) ? data : held });
    void runOnBackground(async () => {
      try {
        const source = await getSource();
        if (this.latest === turn) this.follow(source, () => this.load(id, null, getSource, prepare));
        if (source.value) await prepare?.(source.value);
        update({ loading: false });
      } catch (error) {
        update({ loading: false, error: error as Error });
      }
    });
    return this.state;
  }

  private follow(source: Source<T>, reload: () => void): void {
    this.following?.unsubscribe();
    let isHeld = false;
    this.following = source.observe(this.owner, (data) => {
      if (isSameId(data?.id, this.id)) this.state.update({ data });
      const isGivenUp = isHeld && !data;
      isHeld = !!data;
      if (!isGivenUp) return;
      // The record was that of a customer who is gone.
      this.state.update({ data: null });
      reload();
    });
  }
}

import type { Id } from '#/Book/types';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { randomUUID } from '#/Platform/Device/uuid';

const guids = new WeakMap<object, string>();

/**
 * What the form of a new record sends beside it, the same each time. By it the server knows what the form has made already,
 * although the answer got lost, and makes no second one.
 */
export function identify(form: Observable<{ id?: Id }>): { guid?: string } {
  if (form.value.id !== undefined) return {};
  const guid = guids.get(form) ?? randomUUID();
  guids.set(form, guid);
  return { guid };
}

/**
 * The form that the staff has open. Each opening begins a form of its own: what the server answers to one that has been
 * closed meanwhile must not get into the next.
 */
export class OpenForm<T extends object> {
  /** What the open form holds, for views that stay while another one takes its place. */
  readonly shown: Observable<T>;
  private current!: Observable<T>;

  constructor(record: T) {
    this.shown = new Observable(record);
    this.open(record);
  }

  /** The open form itself. A class that sends it keeps it for the answer, also when another one is open by then. */
  get form(): Observable<T> {
    return this.current;
  }

  open(record: T): Observable<T> {
    const form = new Observable(record);
    this.current = form;
    form.subscribe((value) => {
      if (form === this.current) this.shown.next(value);
    });
    return this.shown;
  }
}

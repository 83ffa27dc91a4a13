import { Observable } from '#/Core/Frame/Observables/Observable';
import type { ValueState } from './types';

/** Gives a view model a shared value in the form in which it also gets what is being loaded. */
export abstract class ValueStateUseCase<T> {
  private readonly state = new Observable<ValueState<T>>({ loading: false });
  private isInitialized = false;

  execute(): Observable<ValueState<T>> {
    this.state.next({ loading: false });
    if (!this.isInitialized) this.getSource().observe(this, (data) => this.state.update({ data }));
    this.isInitialized = true;
    return this.state;
  }

  protected abstract getSource(): Observable<T>;
}

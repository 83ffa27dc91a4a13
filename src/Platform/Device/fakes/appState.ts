import { Listeners } from '#/Platform/listeners';
import type { ApplicationState, AppState } from '../types';

class FakeAppState implements AppState {
  private readonly listeners = new Listeners<ApplicationState>();
  private state: ApplicationState = 'active';

  set(state: ApplicationState): void {
    this.state = state;
    this.listeners.emit(state);
  }

  current(): ApplicationState {
    return this.state;
  }

  onChange(listener: (state: ApplicationState) => void) {
    return this.listeners.add(listener);
  }

  whenActive(): Promise<void> {
    if (this.state === 'active') return Promise.resolve();
    return new Promise((resolve) => {
      const subscription = this.onChange((state) => {
        if (state !== 'active') return;
        subscription.remove();
        resolve();
      });
    });
  }

  /** How many listen: for tests that look for leftovers. */
  get listenerCount(): number {
    return this.listeners.size;
  }

  reset(): void {
    this.state = 'active';
    this.listeners.clear();
  }
}

export const appState = new FakeAppState();

import { Listeners } from '#/Platform/listeners';
import type { Network, NetworkState } from '../types';

const online: NetworkState = { connected: true, type: 'wifi' };

class FakeNetwork implements Network {
  private readonly listeners = new Listeners<NetworkState>();
  private state = online;

  /** `set(false)` cuts the line, `set({ connected: true, type: 'cellular' })` says it exactly. */
  set(state: boolean | NetworkState): void {
    const offline = { connected: false, type: 'none' };
    this.state = typeof state === 'object' ? state : state ? online : offline;
    this.listeners.emit(this.state);
  }

  async get(): Promise<NetworkState> {
    return this.state;
  }

  onChange(listener: (state: NetworkState) => void) {
    return this.listeners.add(listener);
  }

  get listenerCount(): number {
    return this.listeners.size;
  }

  reset(): void {
    this.state = online;
    this.listeners.clear();
  }
}

export const network = new FakeNetwork();

import type { Subscription } from '../types';
import type { MusicCommand, MusicControls } from './types';

type Handler = Parameters<MusicControls['on']>[1];

/** One handler for each command: a new player takes the commands over from the one before. */
export class CommandHandlers {
  private readonly handlers = new Map<MusicCommand, Handler>();

  set(command: MusicCommand, handler: Handler): Subscription {
    this.handlers.set(command, handler);
    return {
      remove: () => {
        if (this.handlers.get(command) === handler) this.handlers.delete(command);
      },
    };
  }

  call(command: MusicCommand, seconds?: number): void {
    this.handlers.get(command)?.(seconds);
  }
}

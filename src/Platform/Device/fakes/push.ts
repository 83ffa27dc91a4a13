import type { LocalNotification, Push, PushHandlers, ReceivedNotification } from '../types';

class FakePush implements Push {
  private handlers?: PushHandlers;
  /** What the user answers when asked, and what stands since then. */
  answer = true;
  permission = false;
  registered = false;
  readonly shown: LocalNotification[] = [];
  readonly channels = new Map<string, string>();

  emitToken(token: string): void {
    this.handlers?.onToken(token);
  }

  emit(notification: Partial<ReceivedNotification>): void {
    this.handlers?.onNotification({ id: 'notification', data: {}, opened: false, ...notification });
  }

  emitError(error: unknown): void {
    this.handlers?.onError(error);
  }

  configure(handlers: PushHandlers): void {
    this.handlers = handlers;
  }

  async getPermission(): Promise<boolean> {
    return this.permission;
  }

  async requestPermission(): Promise<boolean> {
    this.permission = this.answer;
    return this.permission;
  }

  async createChannel(id: string, name: string): Promise<boolean> {
    this.channels.set(id, name);
    return true;
  }

  async register(): Promise<void> {
    this.registered = true;
  }

  async unregister(): Promise<void> {
    this.registered = false;
  }

  async showLocal(notification: LocalNotification): Promise<void> {
    this.shown.push(notification);
  }

  reset(): void {
    this.handlers = undefined;
    this.answer = true;
    this.permission = false;
    this.registered = false;
    this.shown.length = 0;
    this.channels.clear();
  }
}

export const push = new FakePush();

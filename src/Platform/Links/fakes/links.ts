import { Listeners } from '#/Platform/listeners';
import type { Links } from '../types';

class FakeLinks implements Links {
  private readonly listeners = new Listeners<string>();
  launchUrl: string | null = null;
  /** What the application opened, oldest first. */
  readonly opened: string[] = [];
  settingsOpened = 0;

  /** A link reaches the running application. */
  emit(url: string): void {
    this.listeners.emit(url);
  }

  async getLaunchUrl(): Promise<string | null> {
    return this.launchUrl;
  }

  onUrl(listener: (url: string) => void) {
    return this.listeners.add(listener);
  }

  async open(url: string): Promise<void> {
    this.opened.push(url);
  }

  async openSettings(): Promise<void> {
    this.settingsOpened++;
  }

  get listenerCount(): number {
    return this.listeners.size;
  }

  reset(): void {
    this.listeners.clear();
    this.launchUrl = null;
    this.opened.length = 0;
    this.settingsOpened = 0;
  }
}

export const links = new FakeLinks();

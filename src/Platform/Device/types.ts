import type { Subscription } from '../types';

export interface NetworkState {
  connected: boolean;
  /** "none", "wifi", "cellular", "unknown" ... */
  type: string;
}

export interface Network {
  get(): Promise<NetworkState>;
  onChange(listener: (state: NetworkState) => void): Subscription;
}

export type ApplicationState = 'active' | 'background' | 'inactive';

export interface AppState {
  current(): ApplicationState;
  onChange(listener: (state: ApplicationState) => void): Subscription;
  whenActive(): Promise<void>;
}

export interface ReceivedNotification {
  id: string;
  data: Record<string, unknown>;
  /** The user opened the application through it. */
  opened: boolean;
}

export interface PushHandlers {
  onToken: (token: string) => void;
  onNotification: (notification: ReceivedNotification) => void;
  onError: (error: unknown) => void;
}

export interface LocalNotification {
  id: string;
  channel: string;
  title: string;
  message: string;
  data: Record<string, unknown>;
}

export interface Push {
  /** From now on. The notification that started the application comes at once. */
  configure(handlers: PushHandlers): void;
  getPermission(): Promise<boolean>;
  requestPermission(): Promise<boolean>;
  /** True when the channel is there, whether new or not. */
  createChannel(id: string, name: string): Promise<boolean>;
  /** The token, or the reason why there is none, goes to the handlers. */
  register(): Promise<void>;
  unregister(): Promise<void>;
  showLocal(notification: LocalNotification): Promise<void>;
}

export interface Analytics {
  logEvent(name: string, params?: Record<string, unknown>): Promise<void>;
  logScreen(name: string, params?: Record<string, unknown>): Promise<void>;
}

export interface DeviceInfo {
  isDevice: boolean;
  brand: string | null;
  manufacturer: string | null;
  model: string | null;
  fingerprint: string | null;
  /** On Android the API level. */
  systemVersion: string | number | null;
  applicationId: string;
  applicationName: string;
  version: string;
  build: string;
}

/**
 * What the application expects of the machine it runs on. Every module of this folder has a phone half
 * (`name.ts`) and, where the browser needs its own, a browser half (`name.web.ts`) behind one of these types.
 */

import type { PaymentIntent, PaymentSheet } from '@stripe/stripe-react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export interface Subscription {
  remove(): void;
}

export interface AlertButton {
  text: string;
  /** Pressed also by Escape, Back and a press outside the alert. Without such a button only its buttons close it. */
  isWayOut?: boolean;
  onPress?(): void;
}

export interface AlertOptions {
  title?: string;
  message?: string;
  /** Without buttons the alert gets one "OK", so that there is always a way out. */
  buttons?: AlertButton[];
}

/** The business's look for what the browser draws in place of the phone's system. Colours and font families of CSS. */
export interface PageStyle {
  ground?: string;
  text?: string;
  /** Of what can be pressed. */
  accent?: string;
  font?: string;
  /** A family that holds the bold letters alone. */
  bold?: string;
}

export interface TextStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface FileInfo {
  exists: boolean;
  size?: number;
  /** Seconds since 1970. */
  modified?: number;
  /** The content type, as far as the platform knows it. */
  type?: string;
}

export interface RemoteType {
  /** The content type as the server writes it, parameters and all. Some answers have none. */
  type?: string;
  /** Where the answer came from in the end, after redirects. */
  url: string;
}

export interface Files {
  /** First thing at the start: makes `displayUri` answer at once. */
  prepare(): Promise<void>;
  /** A "file:" address that ends with "/". */
  readonly cacheDirectory: string;
  readText(uri: string): Promise<string>;
  /** An address that holds the file itself, so that it is drawn without a read. */
  toMemory(uri: string): Promise<string>;
  writeText(uri: string, text: string): Promise<void>;
  info(uri: string): Promise<FileInfo>;
  /** Does nothing when there is no such file. */
  remove(uri: string): Promise<void>;
  /** Asks for a file without loading it. A refused answer rejects with `{ status }`. */
  getRemoteType(url: string): Promise<RemoteType>;
  /**
   * `toUri` names the file by its content type; completes with that name. A refused answer rejects with `{ status }` and
   * leaves no file.
   */
  download(url: string, toUri: (type: string) => string): Promise<string>;
  createTransfer(url: string, uri: string, onProgress?: (written: number, total: number) => void): Transfer;
  /**
   * The playable, drawable address of a stored file. Called by the cached image view and by the platform layer:
   * all other code keeps and hands on "file:" addresses.
   */
  displayUri(uri: string): string;
  /** For `FormData`: finds name and content type itself. */
  formPart(uri: string): Promise<Blob>;
}

/** `start` and `resume` answer true when the file is complete and false when paused or cancelled; else they reject. */
export interface Transfer {
  start(): Promise<boolean>;
  resume(): Promise<boolean>;
  pause(): Promise<void>;
  cancel(): Promise<void>;
}

/** A font file: an address, or what `require` gives for a packaged one. */
export type FontSource = string | number;

export interface Links {
  /** The address that started the application, if one did. */
  getLaunchUrl(): Promise<string | null>;
  onUrl(listener: (url: string) => void): Subscription;
  canOpen(url: string): Promise<boolean>;
  open(url: string): Promise<void>;
  openSettings(): Promise<void>;
}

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

export interface ShareContent {
  url: string;
  title?: string;
  subject?: string;
  /** Of the window that stands in for a share sheet where a browser has none. */
  buttons: { copy: string; close: string };
}

export interface PickOptions {
  video?: boolean;
  multiple?: boolean;
  quality?: number;
}

export interface PickedAsset {
  uri: string;
  width: number;
  height: number;
  /** The content type, such as "image/jpeg". */
  type?: string;
  /** Of a video, in milliseconds. */
  duration?: number;
}

/** Cancelled gives an empty list. */
export interface ImagePicker {
  fromLibrary(options?: PickOptions): Promise<PickedAsset[]>;
  fromCamera(options?: PickOptions): Promise<PickedAsset[]>;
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

export interface PlayerSource {
  /** "file:" addresses too. */
  uri: string;
  /** Seconds. */
  position?: number;
  title?: string;
  artist?: string;
  artwork?: string;
  muted?: boolean;
  loop?: boolean;
  /** It has a picture, and its sound is to go on behind the application. */
  isFilm?: boolean;
}

export interface PlayerStatus {
  loaded: boolean;
  /** Stays true while it waits for data. */
  playing: boolean;
  /** Would play, but waits for data. */
  buffering: boolean;
  finished: boolean;
  position: number;
  duration: number;
}

/**
 * "E_LOAD_ERROR": the media could not be fetched; another try may help. "E_VIDEO_TAGINCORRECT": it was fetched and
 * cannot be played here. "E_AUDIO_NOPLAYER": there is nothing to play. The others are known to the screens alone.
 */
export type PlayerErrorCode =
  | 'E_LOAD_ERROR'
  | 'E_VIDEO_TAGINCORRECT'
  | 'E_AUDIO_NOPLAYER'
  | 'E_VIDEO_NOTCREATED'
  | 'E_AV_SEEKING';

export interface PlayerError {
  message: string;
  code: PlayerErrorCode;
}

export interface Player {
  /** Takes the place of what was loaded before and waits for `play`. */
  load(source: PlayerSource): void;
  /**
   * After the end it begins anew. Browsers refuse sound before the user has touched the page: it then rejects with an
   * error named "NotAllowedError". Failures of the media go to the listeners of "error".
   */
  play(): Promise<void>;
  pause(): void;
  seek(seconds: number): void;
  release(): void;
  status(): PlayerStatus;
  on(event: 'status', listener: (status: PlayerStatus) => void): Subscription;
  on(event: 'error', listener: (error: PlayerError) => void): Subscription;
}

export interface PlayerViewProps {
  player: Player;
  /** "contain" unless given. */
  fit?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

export type MusicCommand = 'play' | 'pause' | 'nextTrack' | 'previousTrack' | 'skipForward' | 'skipBackward' | 'seekTo';

export interface MusicEntry {
  title: string;
  artist?: string;
  /** Of a stored file: from the network it could come when the entry is already that of the next recording. */
  artwork?: string;
  duration?: number;
  position?: number;
  playing: boolean;
}

export interface MusicControls {
  enable(command: MusicCommand): void;
  /** One handler for each command: a new one takes the place of the one before. */
  on(command: MusicCommand, handler: (seconds?: number) => void): Subscription;
  show(entry: MusicEntry): void;
  /** Takes the entry away and disables every command; the handlers stay. */
  reset(): void;
}

export interface StripeError {
  code: string;
  message: string;
}

export interface StripeOptions {
  publishableKey: string;
  urlScheme?: string;
  merchantId?: string;
}

/** Of a sheet that pays; others would save a card. */
export type PaymentSheetOptions = PaymentSheet.SetupParams & { paymentIntentClientSecret: string };

/** A payment, or a card that is being saved. */
export interface StripeIntent {
  id?: string;
  status?: `${PaymentIntent.Status}`;
  /** Of the card. */
  paymentMethodId?: string;
  error?: StripeError;
}

/** Errors are answers, never thrown. */
export interface Stripe {
  init(options: StripeOptions): Promise<void>;
  confirmCardSetup(clientSecret: string): Promise<{ paymentMethodId?: string; error?: StripeError }>;
  initSheet(options: PaymentSheetOptions): Promise<{ error?: StripeError }>;
  presentSheet(): Promise<{ error?: StripeError }>;
  retrieveIntent(clientSecret: string): Promise<StripeIntent>;
  handleUrl(url: string): Promise<boolean>;
}

export interface OAuthOptions {
  clientId: string;
  authorizationUrl: string;
  redirectUri: string;
}

export type OAuthAnswer = { type: 'success'; code: string; codeVerifier: string } | { type: 'other' };

export interface SignInAnswer {
  idToken?: string;
  accessToken?: string;
  code?: string;
  firstName?: string;
  lastName?: string;
}

export interface AppleSignInOptions {
  clientId: string;
  redirectUri: string;
  nonce: string;
  state: string;
}

/** Facebook answers null when the user cancels; Google and Apple reject, as after any other failure. */
export interface SignIn {
  google(options: { scopes: string[]; webClientId?: string }): Promise<SignInAnswer>;
  apple(options: AppleSignInOptions): Promise<SignInAnswer>;
  facebook(options: { appId: string; appName: string }): Promise<SignInAnswer | null>;
}

interface PageProps {
  /** The page is there, or what the browser shows in its place. */
  onLoad?: () => void;
  /** The page cannot be had. Browsers keep that to themselves, and show a page that tells of it. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A page written by the application can talk with it; a page of the network is only shown. */
export type WebPageProps = PageProps &
  (
    | {
        html: string;
        uri?: never;
        /** Runs in the page once it has loaded. */
        script?: string;
        /** Texts that the page sends through `window.ReactNativeWebView.postMessage`. */
        onMessage?: (text: string) => void;
        /** The page wants to go elsewhere: true lets it. */
        onNavigate?: (url: string) => boolean;
      }
    | { uri: string; html?: never; script?: never; onMessage?: never; onNavigate?: never }
  );

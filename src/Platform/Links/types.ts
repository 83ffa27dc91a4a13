import type { StyleProp, ViewStyle } from 'react-native';
import type { Subscription } from '../types';

export interface Links {
  /** The address that started the application, if one did. */
  getLaunchUrl(): Promise<string | null>;
  onUrl(listener: (url: string) => void): Subscription;
  /** Rejects when nothing opens the address. */
  open(url: string): Promise<void>;
  openSettings(): Promise<void>;
}

export interface ShareContent {
  url: string;
  title?: string;
  subject?: string;
  /** Of the window that stands in for a share sheet where a browser has none. */
  buttons: { copy: string; close: string };
}

interface PageProps {
  /** The page is there, or what the browser shows in its place. */
  onLoad?: () => void;
  /** The page cannot be had. Browsers keep that to themselves, and show a page that tells of it. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A page written by the application can talk with it; a page of the network is only shown. On phones a written one has an
 * origin, with cookies and requests, and in the browser none.
 */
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

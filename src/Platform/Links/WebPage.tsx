import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { links } from './links';
import type { WebPageProps } from './types';

/** What a page can show itself. Mail, telephone and other applications are the system's to open. */
const SHOWN_HERE = /^(https?|about|data|blob):/i;

/**
 * Where a page that the application wrote believes to be: browsers refuse much of what payment providers do to a page
 * without an origin. No site can have a name that ends like this, so its scripts find nothing of the customer's there.
 */
const OWN_ADDRESS = 'https://page.invalid/';

/** iOS asks for the page itself, and for each place in it. */
const isPageItself = (url: string): boolean => ['about:blank', OWN_ADDRESS].includes(url.split('#', 1)[0]!);

/** A page of the network, or one that the application wrote itself. */
export function WebPage({ html, uri, script, onLoad, onError, onMessage, onNavigate, style }: WebPageProps) {
  const mayLoad = (url: string, isFrameInside: boolean): boolean => {
    if (!isFrameInside && !isPageItself(url) && onNavigate?.(url) === false) return false;
    if (SHOWN_HERE.test(url)) return true;
    links.open(url).catch((error: unknown) => console.warn(`Nothing opens ${url}:`, error));
    return false;
  };
  return (
    <View style={[styles.page, style]}>
      <WebView
        source={html === undefined ? { uri } : { html, baseUrl: OWN_ADDRESS }}
        style={styles.content}
        originWhitelist={['*']}
        injectedJavaScript={script}
        // `onLoad` would not tell of a page that cannot be had.
        onLoadEnd={() => onLoad?.()}
        onError={() => onError?.()}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        // iOS asks for the frames inside as well. Android leaves `isTopFrame` out.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => mayLoad(url, isTopFrame === false)}
        // What the pages of payment providers expect of a browser.
        allowFileAccess
        geolocationEnabled
        setSupportMultipleWindows={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { backgroundColor: 'transparent' } });

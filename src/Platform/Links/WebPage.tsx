import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { links } from './links';
import type { WebPageProps } from './types';

/** What a page can show itself. Mail, telephone and other applications are the system's to open. */
const SHOWN_HERE = /^(https?|about|data|blob):/i;

/** A page of the network, or one that the application wrote itself. */
export function WebPage({ html, uri, script, onLoad, onError, onMessage, onNavigate, style }: WebPageProps) {
  const mayLoad = (url: string, isFrameInside: boolean): boolean => {
    if (!isFrameInside && url !== 'about:blank' && onNavigate?.(url) === false) return false;
    if (SHOWN_HERE.test(url)) return true;
    links.open(url).catch((error: unknown) => console.warn(`Nothing opens ${url}:`, error));
    return false;
  };
  return (
    <View style={[styles.page, style]}>
      <WebView
        source={html === undefined ? { uri } : { html }}
        style={styles.content}
        originWhitelist={['*']}
        injectedJavaScript={script}
        // `onLoad` would not tell of a page that cannot be had.
        onLoadEnd={() => onLoad?.()}
        onError={() => onError?.()}
        onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
        // iOS asks for the frames inside as well, and for the page itself. Android leaves `isTopFrame` out.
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

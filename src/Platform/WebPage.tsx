import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';

/** A page of the network, or one that the application wrote itself. */
export function WebPage({ html, uri, script, onLoad, onError, onMessage, onNavigate, style }: WebPageProps) {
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
        // iOS asks for the frames inside as well, and for the page itself.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          !isTopFrame || url === 'about:blank' || (onNavigate?.(url) ?? true)
        }
        // What the pages of payment providers expect of a browser.
        allowFileAccess
        geolocationEnabled
        setSupportMultipleWindows={false}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { backgroundColor: 'transparent' } });

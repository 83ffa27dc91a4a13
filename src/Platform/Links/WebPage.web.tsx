import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type PageMessage, withBridge } from './pageBridge.web';
import type { WebPageProps } from './types';

const SANDBOX = 'allow-scripts allow-forms allow-popups';

/** A page of our own origin that kept its origin could read the session. */
const sandboxOf = (uri: string): string =>
  new URL(uri, location.href).origin === location.origin ? SANDBOX : `${SANDBOX} allow-same-origin`;

/** A page of the network, or one that the application wrote itself. */
export function WebPage({ html, uri, script, onLoad, onMessage, onNavigate, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const written = useMemo(() => html !== undefined && withBridge(html, script), [html, script]);

  const onReceive = useEffectEvent(({ source, data }: MessageEvent<PageMessage>) => {
    const page = frame.current?.contentWindow;
    // Any page that has a hold of this window can send messages.
    if (!page || source !== page) return;
    if (typeof data?.pageMessage === 'string') onMessage?.(data.pageMessage);
    if (typeof data?.pageLink === 'string' && (onNavigate?.(data.pageLink) ?? true))
      page.location.replace(data.pageLink);
  });

  useEffect(() => {
    if (!written) return undefined;
    const listener = (event: MessageEvent<PageMessage>) => onReceive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, [written]);

  return (
    <View style={[styles.page, style]}>
      <iframe
        ref={frame}
        title="Page"
        style={{ border: 0, width: '100%', height: '100%' }}
        onLoad={() => onLoad?.()}
        {...(written ? { srcDoc: written, sandbox: SANDBOX } : { src: uri, sandbox: sandboxOf(uri ?? '') })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

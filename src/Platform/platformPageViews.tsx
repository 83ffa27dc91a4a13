import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { device } from './Device/device';
import { API_URL } from './Device/environment';
import { push } from './Device/push';
import { WebPage } from './Links/WebPage';
import { stripe, StripeCardField } from './Payment/stripe';
import { musicControls } from './Playback/musicControls';
import { createPlayer, PlayerView } from './Playback/player';
import type { MusicCommand, PlayerSource, PlayerStatus } from './Playback/types';
import { PressArea } from './Press/PressArea';
import { PullToRefresh } from './Press/PullToRefresh';
import { oauthRedirect, prepareOAuth } from './SignIn/oauth';
import { signIn } from './SignIn/signIn';

const Press = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <PressArea role="button" onPress={() => void onPress()} style={styles.button}>
    <Text>{text}</Text>
  </PressArea>
);

const PlayerDemo = ({ source }: { source: PlayerSource }) => {
  const [player] = useState(createPlayer);
  const [status, setStatus] = useState<PlayerStatus>();
  const [problem, setProblem] = useState('');
  const [shown, setShown] = useState(true);
  const play = useCallback(() => player.play().catch((error: Error) => setProblem(error.name)), [player]);
  useEffect(() => {
    player.on('status', setStatus);
    player.on('error', ({ code, message }) => setProblem(`${code} ${message}`));
    player.load(source);
    void play();
    return () => player.release();
  }, [player, play, source]);
  return (
    <View>
      {shown && <PlayerView player={player} style={styles.film} />}
      <View style={styles.row}>
        <Press text="Play" onPress={play} />
        <Press text="Pause" onPress={() => player.pause()} />
        <Press text="To the end" onPress={() => player.seek((status?.duration ?? 0) - 1)} />
        <Press text="Show or hide" onPress={() => setShown(!shown)} />
      </View>
      <Text>{JSON.stringify(status)}</Text>
      <Text>{problem}</Text>
    </View>
  );
};

const media = {
  film: { uri: `${API_URL}/files/breathing.mp4`, position: 2 },
  silentFilm: { uri: `${API_URL}/files/breathing.mp4`, muted: true, loop: true },
  sound: { uri: `${API_URL}/files/calm-tones.mp3` },
  missing: { uri: `${API_URL}/files/missing.mp3` },
  picture: { uri: `${API_URL}/files/logo.png` },
} satisfies Record<string, PlayerSource>;

const commands: MusicCommand[] = [
  'play',
  'pause',
  'nextTrack',
  'previousTrack',
  'skipForward',
  'skipBackward',
  'seekTo',
];

/** Browsers show the entry only while something plays. */
const MusicControlsDemo = () => {
  const [heard, setHeard] = useState<string[]>([]);
  useEffect(() => {
    for (const command of commands) {
      musicControls.enable(command);
      musicControls.on(command, (seconds) => setHeard((before) => [...before, `${command} ${seconds ?? ''}`]));
    }
    musicControls.show({ title: 'Calm tones', artist: 'Lumet', duration: 60, position: 90, playing: true });
    return () => musicControls.reset();
  }, []);
  return <Text>{heard.join(', ') || 'listening'}</Text>;
};

const html = `<!doctype html><title>Page</title>
<button onclick="ReactNativeWebView.postMessage('pressed')">Tell</button> <a href="https://example.com/">Leave</a>`;

const WebPageDemo = () => {
  const [heard, setHeard] = useState<string[]>([]);
  const hear = (text: string) => setHeard((before) => [...before, text]);
  return (
    <View>
      <View style={styles.film}>
        <WebPage
          html={html}
          script="ReactNativeWebView.postMessage('loaded ' + document.compatMode + ' </a>')"
          onMessage={hear}
          onNavigate={(url) => {
            hear(url);
            return false;
          }}
        />
      </View>
      <Text>{heard.join(', ')}</Text>
    </View>
  );
};

const PullDemo = () => {
  const [times, setTimes] = useState(0);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setTimes(times + 1);
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 500);
  };
  return (
    <ScrollView style={styles.film} refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}>
      <Text style={styles.tall}>{`refreshed ${times} times`}</Text>
    </ScrollView>
  );
};

const CardDemo = () => {
  const [answer, setAnswer] = useState('');
  const save = async () => setAnswer(JSON.stringify(await stripe.confirmCardSetup('seti_test_secret_test')));
  return (
    <View>
      <StripeCardField postalCodeEnabled={false} placeholders={{ number: '4242 4242 4242 4242' }} style={styles.card} />
      <Press text="Save" onPress={save} />
      <Text>{answer}</Text>
    </View>
  );
};

const payBySheet = async () => {
  const paymentIntentClientSecret = 'pi_test_secret_test';
  await stripe.init({ publishableKey: 'pk_test' });
  const prepared = await stripe.initSheet({ merchantDisplayName: 'Lumet', paymentIntentClientSecret });
  return [prepared, await stripe.presentSheet(), await stripe.retrieveIntent(paymentIntentClientSecret)];
};

const OAuthDemo = () => {
  const [start, setStart] = useState<() => Promise<unknown>>();
  const [answer, setAnswer] = useState('');
  useEffect(() => {
    const redirectUri = oauthRedirect(device.applicationId);
    void prepareOAuth({ clientId: 'lumet', redirectUri, authorizationUrl: `${API_URL}/provider/oauth/authorize` }).then(
      (begin) => setStart(() => begin),
    );
  }, []);
  return (
    <View>
      {start && <Press text="Sign in" onPress={async () => setAnswer(JSON.stringify(await start()))} />}
      <Text>{answer}</Text>
    </View>
  );
};

const PushDemo = () => {
  const [heard, setHeard] = useState<unknown[]>([]);
  useEffect(() => {
    const hear = (value: unknown) => setHeard((before) => [...before, value]);
    push.configure({ onToken: hear, onNotification: hear, onError: (error) => hear(String(error)) });
    void push
      .requestPermission()
      .then((granted) => granted && push.createChannel('test', 'Test'))
      .then(() => push.register());
  }, []);
  const show = () => push.showLocal({ id: '1', channel: 'test', title: 'Title', message: 'Text', data: { id: 1 } });
  return (
    <View>
      <Press text="Show one" onPress={show} />
      <Text>{JSON.stringify(heard)}</Text>
    </View>
  );
};

/** The rows of the platform page that draw something. */
export const views: Record<string, () => unknown> = {
  Film: () => <PlayerDemo source={media.film} />,
  'Silent film': () => <PlayerDemo source={media.silentFilm} />,
  Sound: () => <PlayerDemo source={media.sound} />,
  'Missing sound': () => <PlayerDemo source={media.missing} />,
  'Picture as sound': () => <PlayerDemo source={media.picture} />,
  'Music controls': () => <MusicControlsDemo />,
  'Web page': () => <WebPageDemo />,
  'Web page of the network': () => (
    <View style={styles.film}>
      <WebPage uri="https://example.com" />
    </View>
  ),
  'Pull to refresh': () => <PullDemo />,
  'Card field': () => <CardDemo />,
  'Payment sheet': payBySheet,
  'Sign-in by OAuth': () => <OAuthDemo />,
  'Sign-in with Google': () => signIn.google({ scopes: [] }),
  'Sign-in with Apple': () => signIn.apple({ clientId: '', redirectUri: '', nonce: 'nonce', state: 'state' }),
  Push: () => <PushDemo />,
};

const styles = StyleSheet.create({
  film: { width: 320, height: 180 },
  card: { width: 320, height: 44 },
  tall: { height: 600 },
  row: { flexDirection: 'row', gap: 8 },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, backgroundColor: '#e4eeee' },
});

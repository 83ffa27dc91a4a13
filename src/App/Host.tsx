import { registerRootComponent } from 'expo';
import { StyleSheet, Text, View } from 'react-native';
import { Application } from '#/Core/Frame/Application/Application';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { PressArea } from '#/Platform/PressArea';
import { App } from './App';
import { AppConfig } from './AppConfig';
import { ICoordinatorServiceType } from './Domain/types';

// "/?host" in development builds: the whole application with a row of buttons over it, for what it opens nowhere by
// itself because that is up to the host.

const service = () => Application.providers.loadProvider(AppConfig.provider)!.resolveSync(ICoordinatorServiceType)!;

const actions: Record<string, () => Promise<unknown>> = {
  'Rate a session': () => service().showRate(1),
};

function Host() {
  return (
    <View style={styles.whole}>
      <View style={styles.bar}>
        {Object.entries(actions).map(([title, action]) => (
          <PressArea key={title} role="button" style={styles.button} onPress={() => void action().catch(reportError)}>
            <Text style={styles.text}>{title}</Text>
          </PressArea>
        ))}
      </View>
      <View style={styles.whole}>
        <App />
      </View>
    </View>
  );
}

registerRootComponent(Host);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 4, backgroundColor: '#f4f4f5' },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '#3f3f46',
  },
  text: { fontSize: 14, color: '#fff' },
});

import { registerRootComponent } from 'expo';
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Application } from '#/Core/Frame/Application/Application';
import { reportError } from '#/Core/Frame/Helpers/reportError';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { useColorScheme } from '#/Core/Frame/Theme/ThemeContext';
import { PressArea } from '#/Platform/Press/PressArea';
import { App } from '../App';
import type { StartParameters } from '../Start/getStartRecord';
import { hostActions, type Place } from './hostActions';
import { staffActions } from './staffActions';

// "/?host" in development builds: the whole application with a row of buttons over it, for what it opens nowhere by
// itself because that is up to the host.

const { initParams } = globalThis as { initParams?: StartParameters };

function Host() {
  const [Screen, setScreen] = useState<ComponentType>();
  const { colors } = useColorScheme();
  const place: Place = (next) => setScreen(() => next);
  useEffect(() => {
    // A module that stands alone can't close itself: its close button and the system's way back only tell the host.
    const modules = Application.onEvent.subscribe((told) => told?.event === 'did_dismiss' && setScreen(undefined));
    return () => modules.unsubscribe();
  }, []);
  return (
    <View style={styles.whole}>
      <ScrollView
        horizontal
        role="region"
        aria-label="What the host opens"
        style={styles.bar}
        contentContainerStyle={styles.buttons}
      >
        {Object.entries({ ...hostActions, ...staffActions }).map(([title, action]) => (
          <PressArea
            key={title}
            role="button"
            style={styles.button}
            onPress={() => void action(place).catch(reportError)}
          >
            <Text style={styles.text}>{title}</Text>
          </PressArea>
        ))}
      </ScrollView>
      {Screen && (
        <ScrollView
          role="region"
          aria-label="What the host places"
          // As the application's navigators have it.
          style={[styles.placed, { backgroundColor: colors.background }]}
          contentContainerStyle={styles.filled}
        >
          <Screen />
        </ScrollView>
      )}
      <View style={styles.whole}>
        <App initParams={initParams} />
      </View>
    </View>
  );
}

registerRootComponent(Host);

const styles = StyleSheet.create({
  whole: { flex: 1 },
  placed: { flexGrow: 2, flexBasis: 0 },
  filled: { flexGrow: 1 },
  // One line, so that phones have room for what is placed below.
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: '#f4f4f5' },
  buttons: { gap: 8, padding: 4 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: RADIUS,
    backgroundColor: '#3f3f46',
  },
  text: { fontSize: 14, color: '#fff' },
});

import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext } from '#/Core/Frame/Theme/ThemeContext';

/** What a file `X.gallery.tsx` exports as `gallery`, to be seen at "/?gallery=x" in development builds. */
export interface Gallery {
  title: string;
  states: Record<string, () => ReactNode>;
}

const dark = { scheme: 'dark' } as const;

/** For the states of a view that stands on dark pictures and sections too. */
export const DarkGround = ({ children }: PropsWithChildren) => (
  <ThemeContext.Provider value={dark}>
    <View style={styles.ground}>{children}</View>
  </ThemeContext.Provider>
);

const styles = StyleSheet.create({ ground: { padding: 16, borderRadius: 12, backgroundColor: '#230636' } });

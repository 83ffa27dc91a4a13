import type { PropsWithChildren } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';

/** Rows of a screen, which begin where the studio's pages do. `room` is what `getPageRoom` gives. */
export const RowsView = ({ room, children }: PropsWithChildren<{ room: ViewStyle }>) => (
  <ContainerView removePaddingHorizontal containerStyle={room}>
    <ShellView size="sm-md" containerStyle={styles.column} shellContentStyle={styles.rows}>
      {children}
    </ShellView>
  </ContainerView>
);

const styles = StyleSheet.create({ column: { alignItems: 'flex-start' }, rows: { paddingHorizontal: 10 } });

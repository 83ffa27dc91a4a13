import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';

/** Of the page's two parts. Studios may set another direction than the window's width would. */
export const getColumnsStyle = (media: MediaQuery) => ({
  body: { gap: 30, ...media.sm({ flexDirection: 'row', gap: 45 }) } as ViewStyle,
  content: {} as ViewStyle,
  sidebar: {} as ViewStyle,
});

type ColumnsStyle = ReturnType<typeof getColumnsStyle>;

export const isRow = ({ body }: ColumnsStyle): boolean => !!body.flexDirection?.startsWith('row');

interface Props {
  style: ColumnsStyle;
  children: ReactNode;
  sidebar: ReactNode;
}

/** What the page is about, with the rest beside or below it. */
export const ColumnsView = ({ style, children, sidebar }: Props) => (
  <View style={style.body}>
    <View style={[isRow(style) && styles.content, style.content]}>{children}</View>
    <View style={[isRow(style) && styles.sidebar, style.sidebar]}>{sidebar}</View>
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  sidebar: { width: '45%', maxWidth: 420 },
});

import type { TextStyle, ViewStyle } from 'react-native';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';

// What all cards have in common.

export const raise = (level: unknown): ViewStyle => Shadow.level(typeof level === 'number' ? level : 1);

export const title: TextStyle = { fontSize: 14, lineHeight: 18, fontWeight: 'bold', textTransform: 'uppercase' };

export const titleRow: ViewStyle = { flexDirection: 'row', paddingHorizontal: 20, paddingVertical: 17 };

export const topCorners: ViewStyle = { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS };

import type { TextStyle, ViewStyle } from 'react-native';
import { Shadow } from '#/Core/Frame/Theme/Shadow';

/** What all cards have in common. */
export const LINE = '#DBE2EB';
export const RADIUS = 8;

export const raise = (level: unknown): ViewStyle => Shadow.level(typeof level === 'number' ? level : 1);

export const title: TextStyle = { fontSize: 14, lineHeight: 18, fontWeight: 'bold', textTransform: 'uppercase' };

export const titleRow: ViewStyle = { flexDirection: 'row', paddingHorizontal: 20, paddingVertical: 17 };

export const topCorners: ViewStyle = { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS };

import { RADIUS } from '#/Core/Frame/Theme/shapes';
import type { TemplateItemStyle } from './types';

const inCorner = { alignItems: 'flex-end', justifyContent: 'flex-end' };
const wideImage = { width: '100%', height: 200, overflow: 'hidden' };

export const circle: TemplateItemStyle = {
  container: { width: 120, alignItems: 'center', paddingHorizontal: 5 },
  image: { width: 100, height: 100, borderRadius: 50, overflow: 'hidden', shadow: 1 },
  /** Also a name that has to stay on one line ends at the edge of the box. */
  footer: { maxWidth: '100%', paddingTop: 10 },
  title: { fontSize: 14, lineHeight: 22, fontWeight: '600', textAlign: 'center', marginBottom: 5 },
  description: { fontSize: 14, textAlign: 'center', marginBottom: 5 },
};

export const largeCard: TemplateItemStyle = {
  container: { width: 350, backgroundColor: '#fff', shadow: 1, borderRadius: RADIUS },
  image: { ...wideImage, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  overlay: inCorner,
  footer: { padding: 10 },
  title: { marginBottom: 5 },
  description: { marginBottom: 0, fontWeight: '300' },
};

export const mediumCard: TemplateItemStyle = {
  container: { width: 350 },
  image: { ...wideImage, borderRadius: RADIUS, shadow: 1 },
  overlay: inCorner,
  footer: { padding: 10 },
  title: { marginBottom: 5 },
  description: { marginBottom: 5 },
  note: { marginBottom: 0 },
};

export const smallCard: TemplateItemStyle = {
  container: { flexDirection: 'row', alignItems: 'center' },
  image: { width: 80, height: 80, borderRadius: RADIUS, overflow: 'hidden', shadow: 1 },
  footer: { flexGrow: 1, flexShrink: 1, padding: 10 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', marginBottom: 5 },
  description: { fontSize: 14, lineHeight: 18, fontWeight: '300', marginBottom: 0 },
  note: { fontSize: 16, lineHeight: 24, fontWeight: '500', marginBottom: 0 },
};

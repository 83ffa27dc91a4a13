import type { SchemeColors, SchemeName } from '#/Core/Frame/Theme/types';
import { getSchemeColor } from './getSchemeColor';

const own = true;
const none = false;

test.each<[subtree: SchemeName, scheme: SchemeName, hasOwnColor: boolean, light?: boolean, color?: string]>([
  ['default', 'default', none, undefined, undefined],
  ['default', 'dark', none, undefined, 'of the scheme'],
  ['default', 'dark', none, false, undefined],
  ['default', 'light', none, false, 'of the scheme'],
  ['dark', 'light', none, undefined, '#fff'],
  ['light', 'dark', none, undefined, '#293b51'],
  ['light', 'dark', none, false, undefined],
  ['dark', 'light', none, false, 'of the scheme'],
  ['dark', 'dark', own, undefined, undefined],
  ['light', 'light', own, true, '#fff'],
  ['default', 'default', none, true, '#fff'],
])('in a section that is %s, in an application that is %s, own colour %s, light %s: %s', (...row) => {
  const [subtree, scheme, hasOwnColor, light, color] = row;
  const colors = { text: 'of the scheme' } as SchemeColors;
  expect(getSchemeColor(subtree, { scheme, colors, status_bar_color: 'dark' }, hasOwnColor, light)).toBe(color);
});

import type { ColorScheme, Scheme } from '#/Core/Frame/Theme/types';

const WHITE = '#fff';

/**
 * The colour that the schemes give a text, if they do. `light` true always means white, false opts out of the dark
 * scheme; a colour of the text's own wins over the schemes; and that of the subtree wins over the application's.
 */
export function getSchemeColor(
  subtree: Scheme['scheme'],
  { scheme, colors }: ColorScheme,
  hasOwnColor: boolean,
  light?: boolean,
): string | undefined {
  if (light) return WHITE;
  if (hasOwnColor) return undefined;
  if (subtree !== 'default' && light === undefined) return subtree === 'dark' ? WHITE : '#293b51';
  if (scheme === 'default' || (scheme === 'dark' && light === false)) return undefined;
  return colors.text;
}

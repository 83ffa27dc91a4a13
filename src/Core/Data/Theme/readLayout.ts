import type { ModuleTheme, StyleRecord } from '#/Core/Frame/Contracts/configuration';
import { isRecord } from '#/Core/Frame/Helpers/isRecord';
import { hexToRgb } from '#/Core/Frame/Theme/colors';
import { toText } from '../Configuration/settingTexts';

/** What the studio's server writes for a view, in the form that views draw. A colour that can't be read is left out. */
export const readLayout = (layout: StyleRecord, theme: ModuleTheme): StyleRecord =>
  Object.fromEntries(Object.entries(layout).map(([name, value]) => [name, readValue(value, theme, name)]));

/**
 * The ground that a layout gives to a part of its view, for the colours that have to stand out from it. A transparent one is
 * none: what lies below shows through.
 */
export function getLayoutGround(theme: ModuleTheme, layout: string, part: string): string | undefined {
  const style = theme.layouts?.[layout]?.[part];
  const ground: string | undefined = isRecord(style) ? readLayout(style, theme).backgroundColor : undefined;
  return ground && !/^rgba.*, 0\)$/.test(ground) ? ground : undefined;
}

function readValue(value: unknown, theme: ModuleTheme, name = ''): unknown {
  const found = isReference(value) ? follow(value, theme) : value;
  if (/color$/i.test(name)) return isWord(name, found) ? found : hexToRgb(toText(found));
  if (isRecord(value)) return readLayout(value, theme);
  return Array.isArray(value) ? value.map((item) => readValue(item, theme)) : found;
}

/** Styles may say "light" for white, and some views look for the word. */
const isWord = (name: string, color: unknown): boolean => name === 'color' && color === 'light';

/** "colors.primary_color" leads into the application's theme. Colours and addresses have dots of their own. */
const isReference = (value: unknown): value is string =>
  typeof value === 'string' && value.includes('.') && !value.includes('(') && !value.startsWith('https://');

const follow = (reference: string, theme: ModuleTheme): unknown =>
  reference.split('.').reduce<unknown>((found, step) => (isRecord(found) ? found[step.trim()] : undefined), theme);

import type { PropsWithChildren } from 'react';
import { checkColorType } from '#/Core/Frame/Theme/colors';
import { ThemeContext } from '#/Core/Frame/Theme/ThemeContext';

/** The scheme of a ground, by that of the content that can be read on it. */
const schemes = { dark: { scheme: 'light' }, light: { scheme: 'dark' } } as const;

/** What stands on a ground of its own is drawn for that, whatever the page around it is like. */
export const OnGround = ({ color, children }: PropsWithChildren<{ color: string | undefined }>) =>
  color ? <ThemeContext.Provider value={schemes[checkColorType(color)]}>{children}</ThemeContext.Provider> : children;

import type { ComponentProps } from 'react';
import { createIconSetFromFontello } from '#/Core/Data/Icons/glyphs';

const Glyph = createIconSetFromFontello(require('./tipicons.json'), 'tipicons', require('./tipicons.ttf'));

/** Whether the tips' own icon font has the glyph. */
export const isValidIcon = (name = ''): boolean => Glyph.has(name);

/** A glyph of the tips' own icon font. */
export const IconView = ({ size = 16, ...props }: ComponentProps<typeof Glyph>) => <Glyph {...props} size={size} />;

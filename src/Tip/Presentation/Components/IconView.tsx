import type { ComponentProps } from 'react';
import { createIconSetFromFontello } from '#/Core/Data/Icons/glyphs';

const TipIcon = createIconSetFromFontello(require('./tipicons.json'), 'tipicons', require('./tipicons.ttf'));

/** Whether the tips' own icon font has the glyph. */
export const isValidIcon = (name = ''): boolean => TipIcon.has(name);

/** A glyph of the tips' own icon font. */
export const IconView = ({ size = 16, ...props }: ComponentProps<typeof TipIcon>) => <TipIcon {...props} size={size} />;

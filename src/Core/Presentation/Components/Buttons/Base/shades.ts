import { Color } from '#/Core/Frame/Theme/Color';
import { hexToRgb } from '#/Core/Frame/Theme/colors';

/** Where the theme has no primary colour. */
export const PRIMARY = 'rgb(219, 0, 125)';
export const INACTIVE = 'rgba(184, 189, 199, 1)';
export const CLEAR = 'rgba(0, 0, 0, 0)';

export const fill = (backgroundColor: string) => ({ backgroundColor });

const channelsOf = (color: string): [number, number, number] => {
  const [r = 0, g = 0, b = 0] = (hexToRgb(color) ?? '')
    .replace(/^rgba?\(/, '')
    .split(',')
    .map((channel) => Number.parseFloat(channel) || 0);
  return [r, g, b];
};

export const atBrightness = (color: string, amount: number): string =>
  new Color(...channelsOf(color)).brightness(amount).toString();

export const withAlpha = (color: string, alpha: number): string => `rgba(${channelsOf(color).join(', ')}, ${alpha})`;

/** The theme's colour, thin enough to let through what lies behind. */
export const veil = (color: string | undefined): string | undefined =>
  color?.startsWith('rgb(') ? color.replace('rgb(', 'rgba(').replace(')', ', 0.9)') : color;

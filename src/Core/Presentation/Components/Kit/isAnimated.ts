/** Whether any value in the style is an animated one. What stands still is drawn by a plain element, which costs less. */
export const isAnimated = (style: unknown): boolean =>
  typeof style === 'object' &&
  style !== null &&
  (typeof (style as { __getValue?: unknown }).__getValue === 'function' || Object.values(style).some(isAnimated));

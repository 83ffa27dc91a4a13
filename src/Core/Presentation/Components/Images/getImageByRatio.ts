import { getWindowSize } from '#/Core/Frame/Theme/screen';

/** The same picture in several shapes, by "width:height". */
export type ImageUrls = Readonly<Record<string, string>>;

/** In points, or as a percentage of the window; anything else counts as missing. */
type Dimension = number | string | null;

function measure(value: Dimension | undefined, whole: number): number | undefined {
  if (typeof value === 'number') return value;
  return value?.endsWith('%') ? (parseFloat(value) / 100) * whole : undefined;
}

/** How much of the picture would be cut off: a shape half as wide is as far away as one twice as wide. */
function distance(shape: string, ratio: number): number {
  const [width, height] = shape.split(':').map(Number);
  const result = Math.abs(Math.log(width! / height! / ratio));
  return Number.isNaN(result) ? Infinity : result;
}

/**
 * The address of the shape that suits a box best; nothing only when there are none. A missing width is that of the
 * window, a missing height equals the width.
 */
export function getImageByRatio(
  images: ImageUrls | null | undefined,
  width?: Dimension,
  height?: Dimension,
): string | undefined {
  const { window } = getWindowSize().value;
  const boxWidth = measure(width, window.width) ?? window.width;
  const ratio = boxWidth / (measure(height, window.height) ?? boxWidth);
  let best: string | undefined;
  for (const shape in images) if (best === undefined || distance(shape, ratio) < distance(best, ratio)) best = shape;
  return best === undefined ? undefined : images![best];
}

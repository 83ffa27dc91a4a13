import { Dimensions, type ViewInstance } from 'react-native';

type Waiting = () => void;

/** One timer looks after all that wait: a page holds hundreds of pictures. */
const waiting = new Set<Waiting>();
let timer: ReturnType<typeof setInterval> | undefined;

const look = (): void => {
  for (const measure of waiting) measure();
};

function leave(measure: Waiting): void {
  waiting.delete(measure);
  if (waiting.size > 0) return;
  clearInterval(timer);
  timer = undefined;
}

/**
 * Calls back once, as soon as any part of the element lies in the window. What cannot be measured counts as in it.
 * The result ends the waiting.
 */
export function whenOnScreen(element: Pick<ViewInstance, 'measureInWindow'>, onScreen: () => void): () => void {
  const measure = (): void =>
    element.measureInWindow((x?: number, y?: number, width?: number, height?: number) => {
      if (!waiting.has(measure)) return;
      const window = Dimensions.get('window');
      const isOutside =
        x !== undefined &&
        y !== undefined &&
        width !== undefined &&
        height !== undefined &&
        (x + width <= 0 || x >= window.width || y + height <= 0 || y >= window.height);
      if (isOutside) return;
      leave(measure);
      onScreen();
    });
  waiting.add(measure);
  timer ??= setInterval(look, 100);
  measure();
  return () => leave(measure);
}

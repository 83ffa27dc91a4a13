import type { ViewInstance } from 'react-native';

const waiting = new Map<Element, () => void>();
let observer: IntersectionObserver | undefined;

const take = (entries: IntersectionObserverEntry[]): void => {
  for (const { isIntersecting, target } of entries) {
    const onScreen = waiting.get(target);
    if (!isIntersecting || !onScreen) continue;
    leave(target);
    onScreen();
  }
};

function leave(element: Element): void {
  waiting.delete(element);
  observer?.unobserve(element);
}

/** The browser tells by itself what comes into the window: nothing is measured. */
export function whenOnScreen(view: Pick<ViewInstance, 'measureInWindow'>, onScreen: () => void): () => void {
  const element = view as unknown as Element;
  observer ??= new IntersectionObserver(take);
  waiting.set(element, onScreen);
  observer.observe(element);
  return () => leave(element);
}

import { type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

const TARGET = 'button, [tabindex="0"]';
/** What is chosen, else what is marked, else the first. */
const starts = ['[aria-checked="true"], [aria-selected="true"]', '[aria-current]', TARGET];

/**
 * Arrow keys lead through what can be pressed in it, be it one below the other or in several columns. In a dialog the
 * way begins at once, at what is chosen.
 */
export function ArrowKeys({ columns = 1, ...props }: ViewProps & { columns?: number }) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (!element.closest('[aria-modal]')) return;
    const found = starts.map((start) => element.querySelector<HTMLElement>(start));
    found.find(Boolean)?.focus({ preventScroll: true });
  }, []);

  const steps: Record<string, number> = { ArrowUp: -columns, ArrowDown: columns };
  if (columns > 1) Object.assign(steps, { ArrowLeft: -1, ArrowRight: 1 });
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const step = steps[event.key];
    if (!step) return;
    // The page would scroll.
    event.preventDefault();
    const targets = [...event.currentTarget.querySelectorAll<HTMLElement>(TARGET)];
    targets[targets.indexOf(event.target as HTMLElement) + step]?.focus();
  };
  return <View ref={view} {...props} {...{ onKeyDown }} />;
}

import { type KeyboardEvent, useEffect, useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { ArrowKeysProps } from './types';

/** Whatever else stands in the group, such as a text field, keeps its own keys and is reached by Tab as everywhere. */
const ITEM = '[role=radio], [role=tab], [aria-pressed]';
/** In a picker every button chooses something. */
const PICKER_ITEM = '[role=radio], [role=button]';
/** Where the way through the group begins. Without any of these it is the first item. */
const starts = [':focus', '[aria-checked=true], [aria-selected=true]', '[aria-current]'];

/** React Native gives it to what is disabled, which takes no focus at all. */
const DISABLED = -1;
/** Reached by the arrow keys alone. For the browser all numbers below 0 are the same. */
const PASSED_BY = -2;

const isEnabled = ({ tabIndex }: HTMLElement) => tabIndex !== DISABLED;

/** Without those of a group that stands within this one. */
const getItems = (group: HTMLElement): HTMLElement[] =>
  [...group.querySelectorAll<HTMLElement>(group.dataset.arrowKeys === 'picker' ? PICKER_ITEM : ITEM)].filter(
    (item) => item.closest('[data-arrow-keys]') === group,
  );

const getStart = (items: HTMLElement[]): HTMLElement | undefined =>
  starts.map((start) => items.find((item) => item.matches(start))).find(Boolean) ?? items[0];

/**
 * A group of which one is chosen: radio buttons, tabs or the days of a month. The Tab key stops once in it, at what is
 * chosen, and the arrow keys lead on from there. They choose nothing, since a choice may save something or open a page.
 */
export function ArrowKeys({ columns = 1, isPicker, ...props }: ArrowKeysProps) {
  const view = useRef<ViewInstance>(null);
  const getGroup = () => view.current as unknown as HTMLElement;
  const getDialog = () => getGroup().closest('[aria-modal]');
  useLayoutEffect(() => {
    if (isPicker && getDialog()) getStart(getItems(getGroup()))?.focus({ preventScroll: true });
  }, [isPicker]);

  // Items come, go and are chosen without this view being drawn anew: the stop is found when the Tab key needs it.
  useEffect(() => {
    const keepOneStop = ({ key }: globalThis.KeyboardEvent) => {
      // The system's sheet brings its items only after it has opened.
      const isWayIn = isPicker && key === 'ArrowDown' && document.activeElement === getDialog();
      if (key !== 'Tab' && !isWayIn) return;
      const items = getItems(getGroup()).filter(isEnabled);
      const stop = getStart(items);
      // The system's sheet has a ground that takes the focus, too.
      const ground = isPicker ? getGroup().querySelectorAll<HTMLElement>('[tabindex="0"]') : [];
      for (const other of [...items, ...ground]) other.tabIndex = PASSED_BY;
      if (stop) stop.tabIndex = 0;
      if (isWayIn) stop?.focus();
    };
    document.addEventListener('keydown', keepOneStop, true);
    return () => document.removeEventListener('keydown', keepOneStop, true);
  }, [isPicker]);

  const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns };
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const step = steps[event.key];
    // With another key they are the browser's, the way back for instance.
    if (!step || event.altKey || event.ctrlKey || event.metaKey) return;
    const items = getItems(event.currentTarget);
    let place = items.indexOf(event.target as HTMLElement);
    if (place < 0) return;
    // The page would scroll.
    event.preventDefault();
    do place += step;
    while (items[place] && !isEnabled(items[place]!));
    items[place]?.focus();
  };
  return (
    <View ref={view} {...props} {...({ onKeyDown, dataSet: { arrowKeys: isPicker ? 'picker' : 'group' } } as object)} />
  );
}

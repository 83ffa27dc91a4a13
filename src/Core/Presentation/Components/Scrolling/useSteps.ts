import { useCallback, useEffect, useRef, useState } from 'react';
import type {
  FlatListProps,
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  FlatListInstance,
} from 'react-native';
import { isMotionReduced } from '#/Core/Frame/motion';
import { useSteadyCallback } from '../Kit/useSteadyCallback';
import { getArrows, getInView, getPlace, type InView, type ListMetrics, type Place } from './sectionArrows';

/** Scrolls a section from outside. */
export interface SectionHandle {
  /** Brings the item to the start of the list. */
  scrollToIndex: (index: number) => void;
}

interface StepsOptions {
  /** Of all items. */
  count: number;
  /** The last item leads on to the first. */
  isRound?: boolean;
  /** Gets the item that an arrow or the handle has scrolled to. */
  onChange?: (index: number) => void;
  onRef?: (handle: SectionHandle) => void;
}

/** How often a list is asked again for an item that it has not drawn yet, in milliseconds. */
const RETRY = 50;
/** A list that has not moved for so long is at rest. */
const REST = 200;
/** What stands before the item may still change its width: it has arrived when it was found there so many times. */
const ARRIVED = 5;

/** The window is counted in widths of the list: two of them are drawn on either side. */
const resting = { windowSize: 5 };
/** A dozen on either side, and at once: a far item is there after a few steps. */
const seeking = { windowSize: 25, maxToRenderPerBatch: 25 };

/** Moves a horizontal list by items, and knows whether there are more of them on either side. */
export function useSteps({ count, isRound, onChange, onRef }: StepsOptions) {
  const list = useRef<FlatListInstance>(null);
  const metrics = useRef<ListMetrics>({ width: 0, contentWidth: 0 });
  const [place, setPlace] = useState<Place>('fits');
  const [inView, setInView] = useState<InView>({ first: 0, last: -1 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isSeeking, setIsSeeking] = useState(false);
  const stopSeeking = useCallback(() => {
    clearTimeout(timer.current);
    setIsSeeking(false);
  }, []);
  const hasFailed = useRef(false);

  const scroll = (index: number, animated: boolean): void => {
    hasFailed.current = false;
    const isThere = index < (list.current?.props.data?.length ?? 0);
    if (!isThere) return;
    // What stands before the first item comes with it.
    if (index === 0) list.current?.scrollToOffset({ offset: 0, animated });
    else list.current?.scrollToIndex({ index, viewPosition: 0, animated });
  };

  /**
   * A list knows the places of what it has drawn, and draws what is near: it takes several steps to a far item. One
   * that draws nothing new may be busy or not on the screen, and is asked ever more rarely.
   */
  const seek = (index: number, before = 0, unchanged = 0): void => {
    const ask = (): void => {
      scroll(index, false);
      const { offset = 0, contentWidth } = metrics.current;
      const now = offset + contentWidth;
      if (now !== before) seek(index, now);
      else if (hasFailed.current || unchanged < ARRIVED) seek(index, now, unchanged + 1);
      else stopSeeking();
    };
    timer.current = setTimeout(ask, RETRY * (unchanged + 1));
  };

  /** The items that the list shows. On its way it tells of some that lie behind the one that a press has chosen. */
  const shown = useRef<number[]>([]);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const frame = useRef(0);
  const stopAwaitingRest = useCallback((): void => {
    clearTimeout(rest.current);
    cancelAnimationFrame(frame.current);
  }, []);
  const awaitRest = useCallback((): void => {
    stopAwaitingRest();
    rest.current = setTimeout(() => {
      // A busy device may still hold back a step of the list: it is told of before the next frame.
      frame.current = requestAnimationFrame(() => setInView((before) => getInView(shown.current, before)));
    }, REST);
  }, [stopAwaitingRest]);
  useEffect(() => stopAwaitingRest, [stopAwaitingRest]);

  const scrollToIndex = (index: number): void => {
    if (index < 0 || index >= count) return;
    stopSeeking();
    // The list has yet to set off: what it shows until then is not what the next press has to go by.
    stopAwaitingRest();
    scroll(index, !isMotionReduced());
    if (hasFailed.current) {
      setIsSeeking(true);
      seek(index);
    }
    // The list reports it later only; the next press may come before. At its end it goes no further, and reports nothing.
    if (place !== 'end' || index < inView.first) setInView({ ...inView, first: index });
    onChange?.(index);
  };

  const scrollFromOutside = useSteadyCallback(scrollToIndex);
  useEffect(() => {
    onRef?.({ scrollToIndex: scrollFromOutside });
  }, [onRef, scrollFromOutside]);
  useEffect(() => stopSeeking, [stopSeeking]);

  /** Only a change of place draws anew, not each step of a scroll. */
  const measure = useCallback((change: Partial<ListMetrics>): void => {
    Object.assign(metrics.current, change);
    setPlace(getPlace(metrics.current));
  }, []);

  const onViewableItemsChanged: FlatListProps<unknown>['onViewableItemsChanged'] = useCallback(
    ({ viewableItems }: { viewableItems: { index?: number | null }[] }) => {
      shown.current = viewableItems.map(({ index }) => index ?? 0);
      awaitRest();
    },
    [awaitRest],
  );

  const listProps = {
    ref: list,
    ...(isSeeking ? seeking : resting),
    onViewableItemsChanged,
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      measure({ offset: nativeEvent.contentOffset.x });
      awaitRest();
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ width: nativeEvent.layout.width }),
    onContentSizeChange: (contentWidth: number) => measure({ contentWidth }),
    // A customer who scrolls by hand is not pulled back. The browser reports no dragging; phones have no wheel.
    onTouchStart: stopSeeking,
    onWheel: stopSeeking,
    onScrollToIndexFailed: ({ highestMeasuredFrameIndex: last }: { highestMeasuredFrameIndex: number }) => {
      hasFailed.current = true;
      if (last > 0) list.current?.scrollToIndex({ index: last, animated: false });
    },
  };

  return { canScroll: place !== 'fits', arrows: getArrows(place, inView, count, isRound), scrollToIndex, listProps };
}

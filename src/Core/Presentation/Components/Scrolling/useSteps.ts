import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { FlatList, FlatListProps, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { getArrows, getInView, getPlace, type InView, type ListMetrics, type Place } from './sectionArrows';

/** Scrolls a section from outside. */
export interface SectionHandle {
  /** Brings the item to the start of the list. */
  scrollToIndex: (index: number) => void;
}

interface StepsOptions {
  /** Of all items. */
  count: number;
  /** Gets the item that an arrow or the handle has scrolled to. */
  onChange?: (index: number) => void;
  onRef?: (handle: SectionHandle) => void;
}

interface FarScroll {
  timer?: ReturnType<typeof setTimeout>;
  /** The last item whose place the list knew. */
  reached: number;
  tries: number;
}

type ScrollFailure = Parameters<NonNullable<FlatListProps<unknown>['onScrollToIndexFailed']>>[0];

/** A far item can be reached once all before it have been drawn. So long the list is asked again and again. */
const RETRY = 50;
/** Asked in vain so often in a row, the list is not on the screen. */
const MOST_RETRIES = 20;

/** Moves a horizontal list by items, and knows whether there are more of them on either side. */
export function useSteps({ count, onChange, onRef }: StepsOptions) {
  const list = useRef<FlatList>(null);
  const metrics = useRef<ListMetrics>({ width: 0, contentWidth: 0 });
  const [place, setPlace] = useState<Place>('fits');
  const [inView, setInView] = useState<InView>({ first: 0, last: -1 });
  const farScroll = useRef<FarScroll>({ reached: 0, tries: 0 });

  const scroll = (index: number): void => {
    clearTimeout(farScroll.current.timer);
    list.current?.scrollToIndex({ index, viewPosition: 0 });
  };

  const scrollToIndex = (index: number): void => {
    if (index < 0 || index >= count) return;
    farScroll.current.tries = 0;
    scroll(index);
    // The list reports it later only; the next press may come before.
    setInView({ ...inView, first: index });
    onChange?.(index);
  };

  const latest = useRef(scrollToIndex);
  useLayoutEffect(() => {
    latest.current = scrollToIndex;
  });
  const [handle] = useState<SectionHandle>(() => ({ scrollToIndex: (index) => latest.current(index) }));
  useEffect(() => onRef?.(handle), [onRef, handle]);
  useEffect(() => () => clearTimeout(farScroll.current.timer), []);

  /** Only a change of place draws anew, not each step of a scroll. */
  const measure = useCallback((change: Partial<ListMetrics>): void => {
    Object.assign(metrics.current, change);
    setPlace(getPlace(metrics.current));
  }, []);

  const onViewableItemsChanged: FlatListProps<unknown>['onViewableItemsChanged'] = useCallback(
    ({ viewableItems }: { viewableItems: { index: number | null }[] }) =>
      setInView((before) =>
        getInView(
          viewableItems.map(({ index }) => index ?? 0),
          before,
        ),
      ),
    [],
  );

  const listProps = {
    ref: list,
    onViewableItemsChanged,
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      measure({ offset: nativeEvent.contentOffset.x }),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ width: nativeEvent.layout.width }),
    onContentSizeChange: (contentWidth: number) => measure({ contentWidth }),
    onScrollToIndexFailed: ({ index, highestMeasuredFrameIndex: reached }: ScrollFailure) => {
      const { current: search } = farScroll;
      search.tries = reached > search.reached ? 0 : search.tries + 1;
      search.reached = reached;
      if (search.tries > MOST_RETRIES) return;
      if (reached > 0) list.current?.scrollToIndex({ index: reached, animated: false });
      search.timer = setTimeout(() => scroll(index), RETRY);
    },
  };

  return { canScroll: place !== 'fits', arrows: getArrows(place, inView, count), scrollToIndex, listProps };
}

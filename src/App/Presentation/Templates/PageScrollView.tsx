import { useState } from 'react';

import { Observable } from '../../../Core/Frame/Observables/Observable';
import {
  AnimatedScrollView,
  type AnimatedScrollViewProps,
} from '../../../Core/Presentation/Components/Scrolling/AnimatedScrollView';

import { PageMoves } from './useDrawnCount';

/** Scrolls sections, which can be many: those far below are drawn when the customer comes near. */
export function PageScrollView(props: AnimatedScrollViewProps) {
  const [{ moves, tell }] = useState(() => {
    const moves = new Observable<unknown>();
    return { moves, tell: () => void moves.next(undefined) };
  });
  return (
    <PageMoves.Provider value={moves}>
      <AnimatedScrollView {...props} onScroll={tell} onLayout={tell} onContentSizeChange={tell} />
    </PageMoves.Provider>
  );
}

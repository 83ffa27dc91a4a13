import { useState } from 'react';
import { Observable } from '#/Core/Frame/Observables/Observable';
import {
  AnimatedScrollView,
  type AnimatedScrollViewProps,
} from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { PageMoves } from './useDrawnCount';

type Props = Omit<AnimatedScrollViewProps, 'onScroll' | 'onLayout' | 'onContentSizeChange'>;

/** Scrolls sections, which can be many: those far below are drawn when the customer comes near. */
export function PageScrollView(props: Props) {
  const [moves] = useState(() => new Observable<unknown>());
  const tell = () => void moves.next(undefined);
  return (
    <PageMoves.Provider value={moves}>
      <AnimatedScrollView {...props} onScroll={tell} onLayout={tell} onContentSizeChange={tell} />
    </PageMoves.Provider>
  );
}

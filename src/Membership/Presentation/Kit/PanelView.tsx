import type { ReactNode } from 'react';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';

interface Props {
  expanded: boolean;
  /** How much can be seen while it is not expanded. */
  minHeight?: number;
  /** The content. */
  Component: ReactNode;
}

/** Opens to the height of its content. */
export const PanelView = membershipView(MembershipConfiguration.ComponentNames.panel)(
  ({ expanded, minHeight, Component }: Props) => (
    <FoldView isOpen={expanded} closedHeight={minHeight} duration={200}>
      {Component}
    </FoldView>
  ),
);

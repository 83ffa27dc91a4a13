import { AnimatedContainerView } from './AnimatedContainerView';

export const views = { AnimatedContainerView: () => AnimatedContainerView };

/** It needs no classes. */
export function bind(): void {}

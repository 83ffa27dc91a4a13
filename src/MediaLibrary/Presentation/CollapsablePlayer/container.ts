import { AnimatedContainerView } from './AnimatedContainerView';

export const views = { AnimatedContainerView: () => AnimatedContainerView };

/** The container needs no classes of the provider. */
export function bind(): void {}

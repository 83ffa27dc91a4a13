import { DealsScreen } from './DealsScreen';

export const views = { DealsScreen: () => DealsScreen };

/** The module has no classes. */
export function bind(): void {}

import type { Provider } from '#/Core/Frame/Container/Provider';
import { CollapsableMediaPlayerComponent } from './MiniPlayer/CollapsableMediaPlayerComponent';

export const views = {
  CollapsableMediaPlayerComponent: () => CollapsableMediaPlayerComponent,
};

/** What the player alone needs. */
export function bind(_provider: Provider): void {}

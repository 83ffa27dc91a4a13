import { DownloadStates } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaCollection, MediaInteraction, MediaItem } from '#/MediaLibrary/types';
import { MediaInteractionActionsDTO as Actions } from '../types';

/** In seconds: how far one press seeks. */
const INTERVAL = 15;

/** The play control with those around it. */
export function createControls(media: MediaItem, collection?: MediaCollection | null): MediaInteraction[] {
  const seek = { options: { interval: INTERVAL }, ...(media.live_playback && { disabled: true }) };
  const controls: MediaInteraction[] = [
    { type: 'secondary', action: Actions.backward, ...seek },
    { type: 'primary', action: Actions.play },
    { type: 'secondary', action: Actions.forward, ...seek },
  ];
  if (!media.live_playback) controls.push({ type: 'secondary', action: Actions.changePlaybackPosition });
  const items = collection?.media ?? [];
  if (items.length < 2) return controls;

  const place = items.findIndex(({ id }) => id === media.id);
  const step = (action: string, isMissing: boolean): MediaInteraction => ({
    type: 'tertiary',
    action,
    ...(isMissing && { disabled: true, invisible: true }),
  });
  return [step(Actions.prev, place === 0), ...controls, step(Actions.next, place === items.length - 1)];
}

/** What the press does is up to its host, which asks before it downloads. */
export const createDownload = ({
  downloadState,
  progress,
}: Pick<MediaItem, 'downloadState' | 'progress'>): MediaInteraction => ({
  type: 'tertiary',
  action: Actions.download,
  loading: downloadState === DownloadStates.downloading || downloadState === DownloadStates.pending,
  options: { progress, state: downloadState ?? DownloadStates.not_downloaded },
});

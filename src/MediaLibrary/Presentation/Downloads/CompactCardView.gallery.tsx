/*
 * Lays out the download card in its various states for the gallery. Each state is a function that
 * draws one card from fixed data, with handlers that do nothing, so no view model is involved.
 */
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { DownloadStates, type DownloadState } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaItem } from '#/MediaLibrary/types';
import { API_URL } from '#/Platform/Device/environment';
import { CompactCardView } from './CompactCardView';

const nothing = () => {};
/**
 * Spread first in each state, so that the props written after it win, such as `isActive` for
 * "playing".
 */
const rest = { isActive: false, isPlaying: false, onPress: nothing, onStatePress: nothing };

const waves: MediaItem = {
  id: 1,
  title: 'Sea waves',
  description: 'One minute at the coast',
  background_image_url: `${API_URL}/files/ocean-square.jpg`,
};
/**
 * Has no picture, and both texts are long enough to try the card's limit of two lines.
 */
const long: MediaItem = {
  id: 2,
  title: 'A very long way through the whole body, from the soles of the feet to the crown of the head and back',
  description: 'For evenings on which neither the neighbours nor the radiator intend to come to rest before midnight',
};

/**
 * Copies the recording, so the shared ones stay without a `downloadState`. Without a second
 * argument it takes `waves`.
 */
const inState = (downloadState: DownloadState, media = waves) => ({ ...media, downloadState });

export const gallery: Gallery = {
  title: 'Downloads',
  states: {
    downloaded: () => <CompactCardView {...rest} value={inState(DownloadStates.downloaded)} />,
    'on its way': () => <CompactCardView {...rest} value={inState(DownloadStates.downloading)} />,
    // Here the download has paused. In the state called "paused" below the download is complete,
    // and it is the playing that rests: `isActive` without `isPlaying`.
    interrupted: () => <CompactCardView {...rest} value={inState(DownloadStates.paused)} />,
    failed: () => <CompactCardView {...rest} value={inState(DownloadStates.error)} />,
    playing: () => <CompactCardView {...rest} value={inState(DownloadStates.downloaded)} isActive isPlaying />,
    paused: () => <CompactCardView {...rest} value={inState(DownloadStates.downloaded)} isActive />,
    'long texts, no picture': () => <CompactCardView {...rest} value={inState(DownloadStates.downloaded, long)} />,
    'a title alone, in a colour': () => (
      <CompactCardView
        {...rest}
        value={{ id: 3, title: 'Rain', downloadState: DownloadStates.error }}
        containerStyle={{ color: '#a03050' }}
      />
    ),
  },
};

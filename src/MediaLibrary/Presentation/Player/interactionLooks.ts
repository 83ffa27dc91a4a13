import type { ImageReference } from '#/Core/Frame/Contracts/configuration';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { DownloadStates, type DownloadState } from '#/MediaLibrary/Data/Downloads/types';
import type { MediaInteraction } from '#/MediaLibrary/types';

interface Look {
  /** The name under which the studio may have an image or another glyph, and the glyph else. */
  picture: [name: string, glyph: string];
  /** What assistive technology calls it: the key in the studio's texts, and the text else. */
  name: [key: string, text: string];
}

const looks: Record<string, Look> = {
  play: { picture: ['play', 'play'], name: ['play', 'Play'] },
  pause: { picture: ['pause', 'pause'], name: ['pause', 'Pause'] },
  prev: { picture: ['prev', 'to-start-alt'], name: ['previous', 'Previous'] },
  next: { picture: ['next', 'to-end-alt'], name: ['next', 'Next'] },
  backward: { picture: ['backward', 'to-start-alt'], name: ['seconds_back', 'seconds back'] },
  forward: { picture: ['forward', 'to-end-alt'], name: ['seconds_forward', 'seconds forward'] },
  share: { picture: ['share', 'kq-upload'], name: ['share', 'Share'] },
  favourite: { picture: ['heart', 'kq-add-to-favourites'], name: ['favourite', 'Favourite'] },
  // Of the player as a whole.
  expand: { picture: ['expand', 'kq-arrow-up'], name: ['expand_player', 'Open player'] },
  collapse: { picture: ['collapse', 'kq-arrow-down'], name: ['collapse_player', 'Minimise player'] },
  dismiss: { picture: ['dismiss', 'kq-close-cancel'], name: ['dismiss_player', 'Close player'] },
};
const favourite: Look = { ...looks.favourite!, picture: ['heart_full', 'kq-add-to-favourites-full'] };

const picture: Look['picture'] = ['download', 'download-alt'];

const downloads: Record<DownloadState, Look> = {
  [DownloadStates.not_downloaded]: { picture, name: ['download', 'Download'] },
  [DownloadStates.downloading]: { picture, name: ['downloading', 'Downloading'] },
  // The font has no bin. The tick tells at least that the recording is there.
  [DownloadStates.downloaded]: { picture: ['delete', 'kq-check-cirlce'], name: ['delete_download', 'Delete download'] },
  [DownloadStates.error]: {
    picture: ['download_error', 'kq-important-circle'],
    name: ['download_failed', 'Download failed'],
  },
  [DownloadStates.pending]: { picture, name: ['download_pending', 'Waiting to download'] },
  [DownloadStates.paused]: { picture, name: ['download_paused', 'Download paused'] },
  [DownloadStates.canceled]: { picture, name: ['download', 'Download'] },
};

function findLook({ action = '', value, options }: MediaInteraction): Look | undefined {
  if (action === 'download') return downloads[options?.state ?? DownloadStates.not_downloaded];
  return action === 'favourite' && value ? favourite : looks[action];
}

/** The picture of a control, as properties of the kit's picture view. */
export function getPicture(interaction: MediaInteraction, images: Record<string, ImageReference> = {}) {
  const look = findLook(interaction);
  if (!look) return null;
  const [name, glyph] = look.picture;
  return { image: images[`${name}_url`], icon: (images[`${name}_icon`] as string | undefined) || glyph };
}

export function getColor({ type, color, disabled, value }: MediaInteraction, activeColor = '#fff'): string {
  if (color) return color;
  if (disabled) return '#B4B4B4';
  if (value) return activeColor;
  return type === 'primary' ? '#000' : '#fff';
}

/** What assistive technology calls a control. */
export function getName(interaction: MediaInteraction, texts: LocalizationTexts): string {
  const { action = '', text = action, options = {} } = interaction;
  const look = findLook(interaction);
  if (!look) return text;
  const [key, fallback] = look.name;
  const name: string = texts[key] || fallback;
  if (options.state === DownloadStates.downloading && options.progress !== undefined)
    return `${name}, ${Math.floor(options.progress)}%`;
  return options.interval ? `${options.interval} ${name}` : name;
}

import type {
  ConfigurationTree,
  IConfigurationRepository,
  ImageReference,
  ModuleSection,
} from '#/Core/Frame/Contracts/configuration';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { MediaLibraryConfig } from '../MediaLibraryConfig';
import type { MediaId } from '../types';
import type { ConfirmationTexts, DownloadErrorTexts, MediaPlayerConfiguration } from './types';

/** Seconds in the configuration, milliseconds here. */
const toMilliseconds = (seconds: unknown, byDefault: number): number =>
  typeof seconds === 'number' ? seconds * 1000 : byDefault;

/** The first text that is not empty. */
const pick = (texts: LocalizationTexts, keys: string[], byDefault: string): string =>
  keys.map((key) => texts[key]).find((text) => typeof text === 'string' && text !== '') ?? byDefault;

/** The business's settings, pictures and texts of the media library, as they are at the moment of asking. */
export class MediaConfiguration {
  constructor(private readonly configuration: IConfigurationRepository) {}

  getMediaPlayerConfiguration(): MediaPlayerConfiguration {
    const { media_actions_visibility_duration, legacy_player } = this.section.settings ?? {};
    return {
      visibility_duration: toMilliseconds(media_actions_visibility_duration, 5000),
      legacy_player: !!legacy_player,
    };
  }

  getPreloadTimeout(): number {
    return toMilliseconds(this.section.settings?.preload_timeout, 15000);
  }

  getCollectionForDownloads(): MediaId | undefined {
    return this.section.settings?.downloads_collection_id;
  }

  getMediaAssets(): ImageReference[] {
    return Object.values(this.section.assets?.images ?? {});
  }

  getCollectionAssets(): ImageReference[] {
    const { heart_full_url, heart_url } = this.section.assets?.images ?? {};
    return [heart_full_url, heart_url].filter((image) => !!image) as ImageReference[];
  }

  getLocalization(componentName: string): LocalizationTexts {
    return { ...this.tree.customer?.texts?.general, ...this.section.components?.[componentName] };
  }

  getDownloadsLocalization(): LocalizationTexts {
    return this.getLocalization('downloads_screen');
  }

  getDownloadErrorLocalization(): DownloadErrorTexts {
    const unknownError = this.getLocalization('unknown_error_pop_up');
    const notEnoughStorage = this.getLocalization('not_enough_storage_pop_up');
    const unknownMedia = this.getLocalization('unknown_media_pop_up');
    return {
      close: pick(unknownError, ['close'], 'Close'),
      delete: pick(unknownError, ['delete'], 'Delete'),
      try_again: pick(unknownError, ['try_again'], 'Try again'),
      not_enough_storage: {
        title: pick(notEnoughStorage, ['title'], 'Download unsuccessful!'),
        description_start: pick(notEnoughStorage, ['description_start'], 'Please, clear some space from your phone so'),
        description_end: pick(notEnoughStorage, ['description_end'], 'could be saved for offline usage.'),
      },
      unknown_error: {
        description: pick(unknownError, ['description'], 'Something went wrong. Unable to download media'),
      },
      unknown_media: {
        description: pick(unknownMedia, ['description'], 'Something went wrong. Unable to download media with id'),
      },
    };
  }

  getDownloadItemLocalization(): ConfirmationTexts {
    const texts = this.getLocalization('download_item');
    return {
      title: pick(texts, ['title', 'listen_offline'], 'Listen offline?'),
      description: pick(
        texts,
        ['description', 'download_file_and_listen_when_offline'],
        'Download file and listen when offline.',
      ),
      ...pickButtons(texts),
    };
  }

  getRemoveDownloadedItemLocalization(): ConfirmationTexts {
    const texts = this.getLocalization('remove_downloaded_item');
    return {
      title: pick(texts, ['title', 'delete_file'], 'Delete file'),
      description: pick(
        texts,
        ['description', 'listen_offline_request'],
        'Do you want to delete the downloaded file? You will not be able to listen when offline.',
      ),
      ...pickButtons(texts),
    };
  }

  getCancelDownloadItemLocalization(): ConfirmationTexts {
    const texts = this.getLocalization('cancel_download_item');
    return {
      title: pick(texts, ['title', 'cancel_downloading'], 'Cancel downloading'),
      description: pick(
        texts,
        ['description', 'are_you_sure_that_you_want_to_cancel_downloading'],
        'Are you sure that you want to cancel downloading?',
      ),
      ...pickButtons(texts),
    };
  }

  private get tree(): ConfigurationTree {
    return this.configuration.configuration.value;
  }

  private get section(): ModuleSection {
    return this.tree[MediaLibraryConfig.moduleName] ?? {};
  }
}

const pickButtons = (texts: LocalizationTexts): Pick<ConfirmationTexts, 'ok' | 'cancel'> => ({
  ok: pick(texts, ['ok'], 'Ok'),
  cancel: pick(texts, ['cancel'], 'Cancel'),
});

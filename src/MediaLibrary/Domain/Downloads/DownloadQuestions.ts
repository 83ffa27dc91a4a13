import type { ICoordinatorService as ICoreCoordinatorService } from '#/Core/Frame/Contracts/navigation';
import { ask, askToConfirm } from '#/Core/Frame/Helpers/questions';
import type { DownloadItem } from '#/MediaLibrary/Data/Downloads/types';
import type { ConfirmationTexts, DownloadErrorTexts } from '#/MediaLibrary/Data/types';
import type { MediaId, MediaItem } from '#/MediaLibrary/types';

/** What customers are asked about their downloads. Each completes with the answer. */
export class DownloadQuestions {
  constructor(private readonly core: ICoreCoordinatorService) {}

  confirm({ title, description, ok, cancel }: ConfirmationTexts): Promise<boolean> {
    return askToConfirm(this.core, { title, description, deny: cancel, accept: ok });
  }

  /** Whether to try again what has failed, or to delete it; null leaves it. Without a recording it can't be loaded. */
  retry(texts: DownloadErrorTexts, id: MediaId, media?: MediaItem, download?: DownloadItem | null) {
    return ask<boolean | null>(
      [
        { action: 'close', type: 'tertiary', text: texts.close, answer: null },
        { action: 'delete', type: 'secondary', text: texts.delete, answer: false },
        { action: 'try_again', type: 'primary', text: texts.try_again, answer: true },
      ],
      (interactions) => this.core.showError({ ...explain(texts, id, media, download), interactions }),
      () => this.core.hideError(),
    );
  }
}

function explain(texts: DownloadErrorTexts, id: MediaId, media?: MediaItem, download?: DownloadItem | null) {
  if (!media) return { description: `${texts.unknown_media.description} ${id}!` };
  const name = media.title || id;
  if (download?.error !== 'ERR_FILE_TOO_LARGE') return { description: `${texts.unknown_error.description} ${name}!` };
  const { title, description_start, description_end } = texts.not_enough_storage;
  return { title, description: `${description_start} "${name}" ${description_end}` };
}

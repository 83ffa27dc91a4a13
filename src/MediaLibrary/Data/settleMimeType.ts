import { files } from '#/Platform/Files/files';
import { SupportedMimeTypes } from '../mimeTypes';
import type { MediaItem } from '../types';

const supported = new Set(SupportedMimeTypes.map((type) => type.toLowerCase()));

/** The player has to know what it is given. Where the record does not say it, the recording's own server is asked. */
export async function settleMimeType<Media extends MediaItem>(media: Media): Promise<Media> {
  if (!media.url) throw new Error('Media url is missing!');
  if (media.mime_type) return media;
  const { type = '', url } = await files.getRemoteType(media.url);
  if (!supported.has(type.toLowerCase())) throw new Error('Media type is not supported!');
  return { ...media, mime_type: type, url };
}

import type { MediaItem } from './types';

/** The picture of a recording in a list of hundreds: the small one, where the studio has it. */
export const getCover = ({ list_image_url, background_image_url }: MediaItem): string | undefined =>
  list_image_url || background_image_url;

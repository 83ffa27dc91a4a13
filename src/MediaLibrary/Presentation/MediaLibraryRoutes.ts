/** The names by which the media library's screens are opened. */
export const MediaLibraryRoutes = {
  Collection: 'collection',
  Downloads: 'downloads',
  /** No screen of a stack: the custom navigator shows it over the others. */
  MediaPlayer: 'media-player',
  MediaDetails: 'media-details',
} as const;

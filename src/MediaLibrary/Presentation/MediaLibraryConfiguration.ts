/** The names by which the server's configuration addresses the media library's views, as the core's do for the kit. */
export const MediaLibraryConfiguration = {
  ComponentNames: {
    rootScreen: 'root_screen',
    mediaPlayer: 'media_player',
    wave: 'wave',
    mediaPlayerHeader: 'media_player_header',
    mediaPlayerFooter: 'media_player_footer',
    mediaPlayerInteraction: 'media_player_interaction',
    playback: 'playback',
    mediaPlayerPanel: 'media_player_panel',
    mediaPlayerBody: 'media_player_body',
    collectionScreen: 'collection_screen',
    readMore: 'read_more',
    downloadsScreen: 'downloads_screen',
    media: 'media',
    compactCard: 'compact_card',
    mediaDetails: 'media_details',
  },
} as const;

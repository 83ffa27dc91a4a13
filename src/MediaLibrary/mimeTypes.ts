/** What the player can play. Servers write them in upper or lower case. */
export const SupportedMimeTypes = [
  'application/mpegurl',
  'application/x-mpegURL',
  'application/vnd.apple.mpegurl',
  'audio/x-flac',
  'video/mp4',
  'video/x-m4v',
  'audio/mpeg',
  'video/mpeg',
  'audio/wav',
  'audio/x-wav',
  'audio/mpegurl',
  'audio/x-mpegurl',
];

const videoTypes = new Set([
  'video/x-flv',
  'video/mp4',
  'application/mpegurl',
  'application/x-mpegURL',
  'video/MP2T',
  'video/3gpp',
  'video/quicktime',
  'video/x-msvideo',
  'video/x-ms-wmv',
]);

/** Whether a recording that does not say so itself has pictures. Some types that may hold pictures count as sound. */
export const isVideo = (mimeType: string | undefined): boolean => mimeType !== undefined && videoTypes.has(mimeType);

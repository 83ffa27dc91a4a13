const extensions = new Map([
  ['font/sfnt', 'ttf'],
  ['font/ttf', 'ttf'],
  ['font/otf', 'otf'],
  ['font/woff', 'woff'],
  ['font/woff2', 'woff2'],
  ['font/collection', 'ttc'],
  // What older servers still call fonts.
  ['application/font-sfnt', 'ttf'],
  ['application/x-font-ttf', 'ttf'],
  ['application/x-font-otf', 'otf'],
  ['application/font-woff', 'woff'],
  ['image/jpeg', 'jpg'],
  ['image/png', 'png'],
  ['image/apng', 'apng'],
  ['image/gif', 'gif'],
  ['image/webp', 'webp'],
  ['image/avif', 'avif'],
  ['image/heic', 'heic'],
  ['image/heif', 'heif'],
  ['image/svg+xml', 'svg'],
  ['image/bmp', 'bmp'],
  ['image/tiff', 'tif'],
  ['image/x-icon', 'ico'],
  ['image/vnd.microsoft.icon', 'ico'],
  ['audio/mpeg', 'mp3'],
  ['audio/mp4', 'm4a'],
  ['audio/x-m4a', 'm4a'],
  ['audio/aac', 'aac'],
  ['audio/wav', 'wav'],
  ['audio/x-wav', 'wav'],
  ['audio/ogg', 'ogg'],
  ['audio/flac', 'flac'],
  ['video/mp4', 'mp4'],
  ['video/quicktime', 'mov'],
  ['video/webm', 'webm'],
  ['application/vnd.apple.mpegurl', 'm3u8'],
  ['application/x-mpegurl', 'm3u8'],
  ['application/pdf', 'pdf'],
  ['application/json', 'json'],
  ['application/octet-stream', 'bin'],
  ['text/html', 'html'],
  ['text/plain', 'txt'],
]);

/** The file extension for a content type, without a dot; nothing for an unknown type. */
export const getExtension = (type: string): string | undefined =>
  extensions.get(type.split(';', 1)[0]!.trim().toLowerCase());

/** Other endings of the same files. */
const otherEndings = new Map([
  ['jpeg', 'image/jpeg'],
  ['m4v', 'video/mp4'],
  ['oga', 'audio/ogg'],
  ['tiff', 'image/tiff'],
]);

/** The content type that the ending of an address tells of; nothing without a known one. */
export function getTypeByEnding(address: string): string | undefined {
  const ending = /\.(\w+)$/.exec(address.split(/[?#]/, 1)[0]!)?.[1]!.toLowerCase();
  if (!ending) return undefined;
  return otherEndings.get(ending) ?? [...extensions].find(([, extension]) => extension === ending)?.[0];
}

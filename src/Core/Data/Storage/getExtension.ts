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
  ['audio/wav', 'wav'],
  ['video/mp4', 'mp4'],
  ['application/pdf', 'pdf'],
  ['application/json', 'json'],
  ['application/octet-stream', 'bin'],
  ['text/html', 'html'],
  ['text/plain', 'txt'],
]);

/** The file extension for a content type, without a dot; nothing for an unknown type. */
export const getExtension = (type: string): string | undefined =>
  extensions.get(type.split(';', 1)[0]!.trim().toLowerCase());

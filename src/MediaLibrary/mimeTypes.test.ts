import { isVideo, SupportedMimeTypes } from './mimeTypes';

test('only some of the types that the player can play count as pictures', () => {
  const videos = ['application/mpegurl', 'application/x-mpegURL', 'video/mp4'];
  expect(SupportedMimeTypes.filter(isVideo)).toEqual(videos);
  expect([isVideo('Video/mp4'), isVideo(undefined)]).toEqual([false, false]);
});

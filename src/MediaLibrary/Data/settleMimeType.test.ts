import { settleMimeType } from './settleMimeType';

const media = { id: 1, url: 'https://server/rain' };

function answer(type: string | null, status = 200) {
  const response = new Response(null, { status, headers: type === null ? {} : { 'Content-Type': type } });
  Object.defineProperty(response, 'url', { value: 'https://files/rain.mp3' });
  return jest.spyOn(globalThis, 'fetch').mockReset().mockResolvedValue(response);
}

test.each(['Audio/MPEG', 'application/x-mpegurl'])('%s is played from where it lies', async (type) => {
  const fetch = answer(type);
  await expect(settleMimeType(media)).resolves.toEqual({ id: 1, mime_type: type, url: 'https://files/rain.mp3' });
  expect(fetch).toHaveBeenCalledWith(media.url, expect.objectContaining({ method: 'HEAD' }));
});

test.each<[string, string | null, number]>([
  ['Media type is not supported!', 'audio/mpeg; charset=utf-8', 200],
  ['Media type is not supported!', null, 200],
  // The page that tells of the error may have a type that the player knows.
  ['The server refused the file with status 404', 'audio/mpeg', 404],
])('%s (%s)', async (message, type, status) => {
  answer(type, status);
  await expect(settleMimeType(media)).rejects.toThrow(message);
});

test('a type that is known is not asked for', async () => {
  const fetch = answer('audio/wav');
  const known = { ...media, mime_type: 'audio/aac' };
  await expect(settleMimeType(known)).resolves.toBe(known);
  expect(fetch).not.toHaveBeenCalled();
});

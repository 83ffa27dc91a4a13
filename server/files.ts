/*
 * Serves whatever lies under /files/. The first part of the address picks the way: a made sound, a
 * font, an upload, a deliberate failure or, by default, a file of the folder, resized if the
 * address ends in a size. Most ways end in sendFile or sendBytes, which also handle ranges.
 */
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { type Context, Hono } from 'hono';
import sharp from 'sharp';
import { sendBytes, sendFile } from './folder';
import { sound } from './sound';
import type { Studio } from './studio';

const FILES = join(__dirname, 'files');
const FONTS = join(__dirname, '../assets/fonts/Montserrat');

/** Pictures, sound, films, fonts and uploads, and the ways in which a file can come badly. */
export function files(studio: Studio): Hono {
  // The path is passed on still encoded, since sendFile decodes it; decoding here as well would do
  // it twice.
  return new Hono().get('/files/*', (c) => answer(c, studio, new URL(c.req.url).pathname.slice('/files/'.length)));
}

async function answer(c: Context, studio: Studio, path: string): Promise<Response> {
  const [kind = '', ...parts] = path.split('/');
  const rest = parts.join('/');
  switch (kind) {
    case 'redirect': {
      const query = new URL(c.req.url).searchParams;
      query.set('final', '1');
      return c.redirect(`/files/${rest}?${query}`);
    }
    case 'slow':
      // The first part is the time and the remainder a path of its own, answered by the same
      // function: slow/0.3/logo.png delays logo.png. A time that is no number counts as 0.
      return slowly(await answer(c, studio, parts.slice(1).join('/')), Number(parts[0]) || 0);
    case 'html':
      return c.body('<!doctype html><title>Lumet</title><p>Please sign in to this network.', 200, {
        'Content-Type': 'text/html',
      });
    case 'audio':
      return sendBytes(c, sound(Number(c.req.query('seconds') ?? 60)), 'audio/wav');
    case 'fonts':
      return (await sendFile(c, FONTS, rest)) ?? c.notFound();
    case 'uploads': {
      const file = studio.uploads.get(rest);
      return file ? sendBytes(c, new Uint8Array(await file.arrayBuffer()), shownType(file.type)) : c.notFound();
    }
    case 'missing':
      return c.notFound();
    default:
      // The order counts: the path is tried as a file first, and as a picture with a size only if
      // there is none.
      return (await sendFile(c, FILES, path)) ?? (await sendPictureInSize(c, path)) ?? c.notFound();
  }
}

/** "logo.png/200/100" is the picture in that size. */
async function sendPictureInSize(c: Context, path: string): Promise<Response | undefined> {
  const [, name, width, height] = /^(.+\.(?:png|jpg))\/(\d{1,4})\/(\d{1,4})$/.exec(path) ?? [];
  const picture = name && (await sendFile(c, FILES, name));
  // Zero would pass the pattern, so it is refused here, before sharp sees it.
  if (!picture || !picture.ok || !Number(width) || !Number(height)) return undefined;
  const resized = await sharp(await picture.arrayBuffer())
    .resize(Number(width), Number(height))
    .toBuffer();
  // sharp keeps the format of its input unless told otherwise, so the type of the original still
  // fits.
  return sendBytes(c, new Uint8Array(resized), picture.headers.get('Content-Type') ?? '');
}

/** Spreads the bytes over that time. The length is known from the start, so that progress can be shown. */
async function slowly(whole: Response, seconds: number): Promise<Response> {
  const bytes = new Uint8Array(await whole.arrayBuffer());
  // Ten steps a second, and at least one, so that the division below never meets zero.
  const steps = Math.max(1, Math.round(seconds * 10));
  let step = 0;
  const body = new ReadableStream<Uint8Array>({
    async pull(controller) {
      await wait(100);
      // Each part starts where the last one ended, as both limits are rounded alike: 10 bytes in 3
      // steps end at 4, 7 and 10.
      const end = Math.ceil((bytes.length * (step + 1)) / steps);
      const part = bytes.subarray(Math.ceil((bytes.length * step) / steps), end);
      if (part.length) controller.enqueue(part);
      step += 1;
      if (step === steps) controller.close();
    },
  });
  // The old answer serves as the settings of the new one, which keeps its status and headers,
  // Content-Length among them.
  return new Response(body, whole);
}

/** What a stranger has uploaded must not run as a page of the studio. */
function shownType(type: string): string {
  // SVG can carry scripts, so image/svg+xml goes out as plain bytes while image/png keeps its
  // type.
  return /^(audio|video|image)\/(?!svg)/.test(type) ? type : 'application/octet-stream';
}

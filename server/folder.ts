import { readFile, stat } from 'node:fs/promises';
import { resolve, sep } from 'node:path';
import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';

/**
 * Answers with a file of a folder, or with undefined when the folder holds no such file. `path` is taken as it
 * stands in the address, so it is decoded here, once, and can never lead out of the folder.
 */
export async function sendFile(c: Context, folder: string, path: string): Promise<Response | undefined> {
  const file = await findFile(folder, path);
  if (!file) return undefined;

  return sendBytes(c, await readFile(file), getMimeType(file) ?? 'application/octet-stream');
}

/** Answers with the bytes, or with the part of them that is asked for: without parts a player cannot jump. */
export function sendBytes(c: Context, bytes: Uint8Array<ArrayBuffer>, type: string): Response {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' };
  const range = parseRange(c.req.header('Range'), bytes.length);
  if (range === 'outside') return c.body(null, 416, { ...headers, 'Content-Range': `bytes */${bytes.length}` });

  const part = range ? bytes.subarray(range.start, range.end + 1) : bytes;
  const length = { 'Content-Length': String(part.length) };
  return range
    ? c.body(part, 206, { ...headers, ...length, 'Content-Range': `bytes ${range.start}-${range.end}/${bytes.length}` })
    : c.body(part, 200, { ...headers, ...length });
}

async function findFile(folder: string, path: string): Promise<string | undefined> {
  const root = resolve(folder);
  try {
    const file = resolve(root, `.${sep}${decodeURIComponent(path)}`);
    return file.startsWith(root + sep) && (await stat(file)).isFile() ? file : undefined;
  } catch {
    // Nothing there, or an address that names no file at all ("%zz", "%00").
    return undefined;
  }
}

/** Players ask for one range at a time; any other form is answered with the whole file, as HTTP allows. */
function parseRange(header: string | undefined, size: number): { start: number; end: number } | 'outside' | undefined {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!first && !last) return undefined;
  const start = first ? Number(first) : Math.max(0, size - Number(last));
  const end = first && last ? Math.min(Number(last), size - 1) : size - 1;
  if (first && last && Number(last) < start) return undefined;
  return start > end ? 'outside' : { start, end };
}

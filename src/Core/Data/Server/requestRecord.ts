import type { APIRequest, DebugRecord } from '#/Core/Frame/Contracts/server';
import { maskSecrets } from './maskSecrets';

export interface ServerRequest {
  method: 'GET' | 'POST' | 'DELETE';
  url: string;
  headers: Record<string, string>;
  /** Sent as JSON. */
  body?: unknown;
  keepsNulls?: APIRequest['keepsNulls'];
}

const SHELL_CHARACTER = /[^\w@%+=:,./-]/;

/** An apostrophe would end the quoted part, and the shell would run what follows. */
const quote = (text: string): string => `'${text.replaceAll("'", `'\\''`)}'`;

/** The request as a command for the shell, in its lines. Secrets are masked before anything is quoted. */
function curlLines(request: ServerRequest, lineBreak: string): string[] {
  const { method, url, headers, body } = maskSecrets(request);
  const command = `curl -X ${method} ${SHELL_CHARACTER.test(url) ? quote(url) : url}`;
  const headerLines = Object.entries(headers).map(([name, value]) => `-H ${quote(`${name}: ${value}`)}`);
  const lines = [command, headerLines.join(lineBreak)];
  return body === undefined
    ? lines
    : [...lines, "-H 'Content-Type: application/json'", `-d ${quote(JSON.stringify(body))}`];
}

/**
 * What the debug log shows of a request. `data` is worked out when a subscriber reads it: with debug off none does, and
 * an answer can be long.
 */
export const requestRecord = (request: ServerRequest, response: unknown, lineBreak = ' \n '): DebugRecord => ({
  type: 'request',
  get data() {
    return { curl: curlLines(request, lineBreak).join(lineBreak), response: maskSecrets(response) };
  },
});

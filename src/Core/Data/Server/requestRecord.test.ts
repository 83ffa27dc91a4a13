import { execFileSync } from 'node:child_process';
import { requestRecord, type ServerRequest } from './requestRecord';

const curlOf = (request: ServerRequest, lineBreak?: string): string =>
  (requestRecord(request, null, lineBreak).data as { curl: string }).curl;

/** The arguments that curl gets when a developer pastes the command into a shell. */
const runInShell = (command: string): string[] => {
  const script = `curl() { printf '%s\\0' "$@"; }; ${command}`;
  return execFileSync('sh', ['-c', script], { encoding: 'utf8', stdio: 'pipe' }).split('\0').slice(0, -1);
};

const body = { text: `it's; $(touch /tmp/x) \`id\` "so" \\ ''`, note: '{ "a": 1 }', lines: 'a\nb' };

test.each([
  'https://studio/api/client/media/5',
  `https://studio/api/client/search?query=%7B%22a%22%3A1%7D&name='x'`,
  'https://studio/api/client/a;echo $HOME/*/b c',
])('a shell reads %s and the body as they were sent', (url) => {
  const request: ServerRequest = { method: 'POST', url, headers: { 'X-Client-Profile': "men's" }, body };
  const json = JSON.stringify(body);
  const parts = [
    '-X',
    'POST',
    url,
    '-H',
    "X-Client-Profile: men's",
    '-H',
    'Content-Type: application/json',
    '-d',
    json,
  ];
  expect(runInShell(curlOf(request, ' \\\n '))).toEqual(parts);
  expect(runInShell(curlOf(request).replaceAll('\n', ' '))).toEqual(parts);
});

test('a plain request keeps its form, with the secrets masked', () => {
  const headers = { Authorization: 's3cret', 'X-Client-Token': 's3cret', 'X-Client-Profile': 'uk' };
  const url = 'https://studio/api/client/media';
  expect(curlOf({ method: 'POST', url, headers, body: { Resources: [{ name: 'a' }] } }).split('\n')).toEqual([
    'curl -X POST https://studio/api/client/media ',
    " -H 'Authorization: ***' ",
    " -H 'X-Client-Token: ***' ",
    " -H 'X-Client-Profile: uk' ",
    " -H 'Content-Type: application/json' ",
    ` -d '{"Resources":[{"name":"a"}]}'`,
  ]);
});

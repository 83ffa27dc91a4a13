// Starts the business server and the application in the browser against it. They live and end together.
import { spawn } from 'node:child_process';
import { createServer, type AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { PASSWORD } from '../server/seed/users';
import { start, stopAllAtTheEnd } from './programs.mts';

const serverPort = await freePort(8787);
const webPort = await freePort(8081);
const address = `http://localhost:${webPort}`;
const inTerminal = process.stdin.isTTY && process.stdout.isTTY;

stopAllAtTheEnd();
launch('The business server', 'tsx watch --clear-screen=false server/main.ts', { PORT: String(serverPort) }, false);
launch(
  'The application',
  `expo start --localhost --port ${webPort}`,
  {
    EXPO_PUBLIC_API_URL: `http://localhost:${serverPort}`,
    EXPO_PUBLIC_APPLICATION_TOKEN: 'lumet-local',
    EXPO_PUBLIC_SHORT_LINKS_URL: `http://localhost:${serverPort}/provider/links`,
    EXPO_NO_TELEMETRY: '1',
    // Without a terminal Expo would download a debugger and leave it running.
    ...(inTerminal ? {} : { EXPO_UNSTABLE_HEADLESS: '1', EXPO_OFFLINE: '1' }),
  },
  inTerminal,
);

await answer(address);
console.log(`
Lumet runs at ${address} (business server: http://localhost:${serverPort}). Ctrl-C ends both.

Sign in with the password ${PASSWORD}, as
  anna@lumet.test   a customer
  staff@lumet.test  of the staff, who make appointments at ${address}/?host
`);
if (inTerminal) openBrowser(address);

function launch(name: string, command: string, env: Record<string, string>, takesKeys: boolean): void {
  const child = start(command, env, takesKeys ? 'inherit' : ['ignore', 'inherit', 'inherit']);
  child.once('exit', (code) => {
    console.log(`${name} has ended, so everything ends.`);
    process.exit(code ?? 1);
  });
}

/** The port that people remember, or any other when it is taken. */
async function freePort(wanted: number): Promise<number> {
  const server = createServer();
  const port = await new Promise<number | undefined>((resolve) => {
    server.once('error', () => resolve(undefined));
    server.listen(wanted, () => resolve((server.address() as AddressInfo).port));
  });
  if (port === undefined) return freePort(0);
  await new Promise((resolve) => server.close(resolve));
  return port;
}

async function answer(url: string): Promise<void> {
  while (!(await fetch(url).catch(() => undefined))?.ok) await wait(200);
}

/** Expo's own way to do it ends everything on a machine without a browser, such as a container. */
function openBrowser(url: string): void {
  const opener = process.env.BROWSER ?? (process.platform === 'darwin' ? 'open' : 'xdg-open');
  const child = spawn(opener, [url], { stdio: 'ignore', detached: true });
  child.on('error', () => {}); // The address stands on the screen.
  child.unref();
}

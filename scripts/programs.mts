import { spawn, type ChildProcess, type StdioOptions } from 'node:child_process';
import { delimiter, resolve } from 'node:path';

const PATH = [resolve('node_modules/.bin'), process.env.PATH].join(delimiter);
const running = new Map<ChildProcess, { leadsGroup: boolean }>();

/**
 * Starts a program of the project, written as on a command line ("expo export --platform web"). Unless it shares our
 * terminal it leads a process group of its own, so that the helpers it starts can be ended together with it.
 */
export function start(command: string, env: Record<string, string>, stdio: StdioOptions): ChildProcess {
  const [program = '', ...args] = command.split(' ');
  const leadsGroup = stdio !== 'inherit';
  const child = spawn(program, args, { env: { ...process.env, ...env, PATH }, stdio, detached: leadsGroup });
  running.set(child, { leadsGroup });
  child.once('close', () => running.delete(child));
  return child;
}

export function stop(child: ChildProcess): void {
  if (!child.pid) return;
  try {
    // In a terminal the program has to leave by itself: it may have changed how the terminal reads keys.
    if (running.get(child)?.leadsGroup) process.kill(-child.pid, 'SIGKILL');
    else child.kill();
  } catch {
    // The program has ended already, and its helpers too.
  }
}

/** Ends all programs, and then us, when we are told to end or when the program that started us is gone. */
export function stopAllAtTheEnd(): void {
  const end = () => process.exit(130);
  process.on('exit', () => [...running.keys()].forEach(stop));
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, end);

  // npm's shell does not pass signals on: it just disappears.
  const parent = process.ppid;
  setInterval(() => process.ppid !== parent && end(), 500).unref();
}

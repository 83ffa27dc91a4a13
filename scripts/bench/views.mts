import { execFileSync } from 'node:child_process';
import { chromium, type CDPSession, type Page } from '@playwright/test';
import { findChromium } from '../chromium.js';
import { median, type Figure } from './compare.mts';

type Side = 'bound' | 'plain';
type Measures = Record<'mount' | 'theme' | 'memory', number>;

const bundle = 'dist/bench/views.js';
const ROUNDS = 15;

/** How many times as much as the plain page the bound one may take. */
const bounds: Record<string, Measures> = {
  texts: { mount: 1.4, theme: 1.8, memory: 1.35 },
  buttons: { mount: 1.4, theme: 1.8, memory: 1.3 },
  'small views': { mount: 1.9, theme: 1.8, memory: 1.7 },
};

/** The processor's time of the page's main thread: what other programs take meanwhile does not count. */
export async function readTime(browser: CDPSession): Promise<number> {
  const { metrics } = await browser.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'ThreadTime')!.value;
}

async function readMemory(browser: CDPSession): Promise<number> {
  await browser.send('HeapProfiler.collectGarbage');
  return (await browser.send('Runtime.getHeapUsage')).usedSize;
}

async function measure(page: Page, browser: CDPSession, kind: string, side: Side): Promise<Measures> {
  const call = (operation: string) => page.evaluate(`bench.${operation}(${JSON.stringify(kind)}, '${side}')`);
  const timeOf = async (operation: string): Promise<number> => {
    const start = await readTime(browser);
    await call(operation);
    return (await readTime(browser)) - start;
  };
  const before = await readMemory(browser);
  const mount = await timeOf('mount');
  const memory = (await readMemory(browser)) - before;
  const theme = await timeOf('recolor');
  await call('unmount');
  return { mount, theme, memory };
}

/** Pages of bound views against the same pages of plain ones, in turns in one browser page. */
export async function measureViews(): Promise<Figure[]> {
  const options = ['--platform', 'web', '--entry-file', 'scripts/bench/views.tsx', '--dev', 'false'];
  execFileSync('npx', ['expo', 'export:embed', ...options, '--bundle-output', bundle], { stdio: 'ignore' });

  const window = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await window.newPage();
    const browser = await page.context().newCDPSession(page);
    await browser.send('Performance.enable', { timeDomain: 'threadTicks' });
    await page.addScriptTag({ path: bundle });
    const kinds = await page.evaluate<string[]>('bench.kinds');
    const figures: Figure[] = [];
    for (const kind of kinds) {
      const rounds: Record<Side, Measures[]> = { bound: [], plain: [] };
      for (let round = 0; round < ROUNDS; round++) {
        for (const side of ['plain', 'bound'] as const) rounds[side].push(await measure(page, browser, kind, side));
      }
      for (const name of ['mount', 'theme', 'memory'] as const) {
        const of = (side: Side): number => median(rounds[side].map((measures) => measures[name]));
        figures.push({ what: `${kind}: ${name}`, value: of('bound') / of('plain'), atMost: bounds[kind]![name] });
      }
    }
    return figures;
  } finally {
    await window.close();
  }
}

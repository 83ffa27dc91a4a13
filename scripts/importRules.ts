import { dirname, join } from 'node:path/posix';

/** Who may import whom. Paths are written from the project's folder, such as "src/Core/Data/Server". */

const CORE = ['Assets', 'Frame', 'Data', 'Presentation'];
const MODULE = ['Data', 'Domain', 'Presentation'];
/** These files name everything that the core has, and would load it all. */
const LISTS = ['src/Core/published', 'src/Core/implementations'];

export interface Import {
  target: string;
  /** True when only types are taken, which leaves no trace in the running program. */
  isType: boolean;
}

/** Why `file` may not import this, or undefined when it may. */
export function objection(file: string, { target, isType }: Import): string | undefined {
  if (file.startsWith('server/')) return isType ? undefined : objectionOfServer(file, target);
  if (!file.startsWith('src/')) return undefined;
  if (target.startsWith('server/')) return 'the application does not know its server';
  if (!target.startsWith('src/')) return undefined;
  if (LISTS.includes(target) && !isTest(file)) return 'this list is for looking up: import the file that it names';

  const [, module = '', folder = ''] = file.split('/');
  const [, otherModule = '', otherFolder = ''] = target.split('/');
  if (module !== otherModule) {
    if (module === 'App' && level(otherModule) === level('Book')) return objectionOfApp(folder, otherFolder);
    if (level(otherModule) < level(module)) return undefined;
    return level(otherModule) === level(module)
      ? 'feature modules do not know each other: ask for a contract that App fills'
      : `${module} stands below ${otherModule}`;
  }
  const order = module === 'Core' ? CORE : MODULE;
  // Only the core has an entry that must not be used from within: it builds what the folders below describe.
  const rank = (name: string) => (order.includes(name) ? order.indexOf(name) : module === 'Core' ? order.length : -1);
  if (module === 'Platform' || !order.includes(folder) || rank(otherFolder) <= rank(folder)) return undefined;
  return `${module}/${folder} stands below ${module}/${otherFolder}`;
}

function level(module: string): number {
  return { Platform: 0, Core: 1, App: 3 }[module] ?? 2;
}

/** The application sees a feature's public face. That loads views, so data and rules take the tokens and records alone. */
function objectionOfApp(folder: string, otherFolder: string): string | undefined {
  if (otherFolder === 'types') return undefined;
  if (otherFolder) return 'take tokens and records from the types.ts of the module, all else from its index.ts';
  return ['Data', 'Domain'].includes(folder)
    ? 'take it from the types.ts of the module: its index.ts loads views'
    : undefined;
}

const isTest = (file: string): boolean => /\.test\.tsx?$/.test(file) || file.startsWith('server/applicationTests/');

/**
 * The server runs without the application's compiler, which classes and views need. Their files are the ones that begin
 * with a capital; records and plain functions may be shared.
 */
function objectionOfServer(file: string, target: string): string | undefined {
  const name = target.split('/').at(-1) ?? '';
  const isShared = !target.startsWith('src/') || /^[a-z]/.test(name) || isTest(file);
  return isShared ? undefined : "the server takes only types, records and plain functions from the application's files";
}

/** The project's file that an import written in `file` leads to: "#/" stands for "src/". */
export function resolveImport(file: string, written: string): string {
  return written.startsWith('#/') ? join('src', written.slice(2)) : join(dirname(file), written);
}

/** Only neighbours are imported by the way to them: a file beside this one or in the folder above, in the same module. */
export function isFarAway(file: string, written: string): boolean {
  const target = resolveImport(file, written);
  if (written.startsWith('#/') || !target.startsWith('src/')) return false;
  const moduleOf = (path: string) => path.split('/', 2).join('/');
  return written.startsWith('../../') || moduleOf(file) !== moduleOf(target);
}

/** The imports of the project's own files in the text of a file, as they are written there. */
export function ownImports(text: string): Import[] {
  const patterns = [
    /^\s*(?:import|export)\s+(?<type>type\s)?[^'"`;]*?\bfrom\s*['"](?<target>(?:\.|#\/)[^'"]*)['"]/gm,
    /^\s*import\s*['"](?<target>(?:\.|#\/)[^'"]*)['"]/gm,
    // The bracket closes a type, as in `jest.requireActual<Files>('./files')`.
    /(?:\b(?:import|require|jest\.\w+)|>)\s*\(\s*['"](?<target>(?:\.|#\/)[^'"]*)['"]/g,
  ];
  return patterns.flatMap((pattern) =>
    [...text.matchAll(pattern)].map(({ groups }) => ({ target: groups?.target ?? '', isType: !!groups?.type })),
  );
}

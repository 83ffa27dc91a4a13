const { getDefaultConfig } = require('expo/metro-config');
// `npm run first` lists them anew.
const firstModules = require('./scripts/firstModules.json');

const config = getDefaultConfig(__dirname);

// Metro writes EXPO_PUBLIC_ values into the code that it caches, and all clones on a machine share that cache:
// without them in the key the next build would silently keep an old server address.
const inlined = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify(inlined.map(String).toSorted());

config.resolver.assetExts.push('woff2');

// Development builds would look into these files once more, and prefer them to what `npm start` says.
config.resolver.blockList = [config.resolver.blockList, /\/\.env[^/]*$/].flat();

config.transformer.getTransformOptions = async (_entryPoints, { platform, dev }) => {
  // A page of the web asks the server that it came from. An application would look for one for ever.
  if (!dev && platform !== 'web' && !process.env.EXPO_PUBLIC_API_URL) {
    throw new Error(
      'No business server: write its address into .env.production.local, as EXPO_PUBLIC_API_URL=https://...',
    );
  }
  // A module is loaded when it is first used, not when it is imported: the first page needs a part of them alone.
  return { transform: { inlineRequires: true } };
};

/**
 * In characters. Browsers compile each script on a thread of its own, so several are ready sooner than a single large
 * one.
 */
const SCRIPT_SIZE = 200_000;

/**
 * As the first line of a script: Chromium then compiles all its functions on that thread, instead of each when it is
 * first called, which holds the start up. It pays for modules of which the first menu needs much, and for no others.
 */
const COMPILE_ALL = '//# allFunctionsCalledOnLoad';

/** What this module and its imports do begins while the other scripts are still on their way. */
const EARLY = `${__dirname}/src/App/Start/startEarly.web.ts`;

/** A module ends with its id, the ids of what it imports and, in a development build, its name. */
const MODULE_END = /\},(\d+),(?:\[[\d,]*\]|\{.*\})(?:,"[^"]*")?\);$/;

/** The paths of a module and of all that it loads with itself. */
function withImports(path, modules, found = new Set()) {
  const module = modules.get(path);
  if (!module || found.has(path)) return found;
  found.add(path);
  for (const { absolutePath, data } of module.dependencies.values()) {
    if (!data.data.asyncType) withImports(absolutePath, modules, found);
  }
  return found;
}

/**
 * Cuts between modules, with those that begin early and those that the first menu needs in scripts of their own. Each
 * script keeps its line numbers, so that one source map serves them all.
 */
function splitScript(script, earlyIds, firstIds) {
  // A late script is asked for by one name.
  if (script.type !== 'js' || script.metadata.isAsync) return [script];
  const lines = script.source.split('\n');
  const first = [];
  const others = [];
  const place = (parts, size) => {
    if (!parts.length || parts.at(-1).size + size > SCRIPT_SIZE) {
      parts.push({ size: 0, lines: parts === first ? [COMPILE_ALL] : [] });
    }
    return parts.at(-1);
  };
  /** Metro's own functions, which a build without late scripts has before its modules. */
  const runtime = { size: 0, lines: [] };
  const early = { size: 0, lines: [] };
  let part = runtime;
  lines.forEach((line, index) => {
    if (line.startsWith('//# ')) return;
    if (line.startsWith('__d(')) {
      const end = lines.findIndex((text, at) => at >= index && MODULE_END.test(text));
      const [, id] = MODULE_END.exec(lines[end]);
      const size = lines.slice(index, end + 1).join('\n').length;
      if (earlyIds.has(Number(id))) part = early;
      // The module on the first line would take the place of the comment.
      else part = place(index && firstIds.has(Number(id)) ? first : others, size);
    } else if (line.startsWith('__r(')) {
      // This runs the application, so it comes after all modules.
      part = place(others, line.length);
    }
    part.lines[index] = line;
    part.size += line.length;
  });
  // The module itself is the first of them.
  if (early.size) early.lines.push(`__r(${[...earlyIds][0]});`);
  const comments = lines.filter((line) => line.startsWith('//# '));
  const parts = [runtime, early, ...first, ...others].filter(({ size }) => size > 0);
  return parts.map((part, index) => ({
    ...script,
    filename: index ? script.filename.replace(/\.js$/, `-${index + 1}.js`) : script.filename,
    source: [...Array.from(part.lines, (line = '') => line), ...comments].join('\n'),
  }));
}

const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (entryPoint, preModules, graph, options) => {
  const bundle = await customSerializer(entryPoint, preModules, graph, options);
  // The development server, phones and the views that are measured get one text.
  const isPage =
    bundle.artifacts && graph.transformOptions.platform === 'web' && entryPoint === `${__dirname}/index.ts`;
  if (!isPage) return bundle;
  const getIds = (paths) => new Set(paths.map((path) => options.createModuleId(path)));
  const earlyIds = getIds([...withImports(EARLY, graph.dependencies)]);
  const firstIds = getIds(
    firstModules.map((name) => `${__dirname}/${name}`).filter((path) => graph.dependencies.has(path)),
  );
  return { ...bundle, artifacts: bundle.artifacts.flatMap((script) => splitScript(script, earlyIds, firstIds)) };
};

module.exports = config;

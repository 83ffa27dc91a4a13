const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Metro writes EXPO_PUBLIC_ values into the code that it caches, and all clones on a machine share that cache:
// without them in the key the next build would silently keep an old server address.
const inlined = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify(inlined.map(String).toSorted());

// A module is loaded when it is first used, not when it is imported: the first page needs a part of them alone.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

/**
 * In characters. Browsers compile each script on a thread of its own, so several are ready sooner than a single large
 * one.
 */
const SCRIPT_SIZE = 400_000;

/** Cuts between modules. Each part keeps its line numbers, so that one source map serves them all. */
function splitScript(script) {
  // A late script is asked for by one name.
  if (script.type !== 'js' || script.metadata.isAsync) return [script];
  const lines = script.source.split('\n');
  const comments = lines.filter((line) => line.startsWith('//# '));
  const parts = [];
  let size = 0;
  lines.forEach((line, index) => {
    const isDue = size >= SCRIPT_SIZE * parts.length;
    if (index === 0 || (isDue && line.startsWith('__d('))) parts.push(Array(index).fill(''));
    parts.at(-1).push(line);
    size += line.length + 1;
  });
  return parts.map((part, index) => ({
    ...script,
    filename: index ? script.filename.replace(/\.js$/, `-${index + 1}.js`) : script.filename,
    source: [...part, ...(index < parts.length - 1 ? comments : [])].join('\n'),
  }));
}

const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (entryPoint, preModules, graph, options) => {
  const bundle = await customSerializer(entryPoint, preModules, graph, options);
  // The development server, phones and the views that are measured get one text.
  const isPage =
    bundle.artifacts && graph.transformOptions.platform === 'web' && entryPoint === `${__dirname}/index.ts`;
  return isPage ? { ...bundle, artifacts: bundle.artifacts.flatMap(splitScript) } : bundle;
};

module.exports = config;

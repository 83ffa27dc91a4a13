const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Metro writes EXPO_PUBLIC_ values into the code that it caches, and all clones on a machine share that cache:
// without them in the key the next build would silently keep an old server address.
const inlined = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify(inlined.map(String).toSorted());

// A module is loaded when it is first used, not when it is imported: the first page needs a part of them alone.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = config;

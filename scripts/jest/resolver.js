const native = require('@react-native/jest-preset/jest/resolver.js');
const worklets = require('react-native-worklets/jest/resolver.js');

// Both libraries bring a resolver and Jest takes one: each asks the next.
module.exports = (name, options) =>
  worklets(name, {
    ...options,
    defaultResolver: (inner, context) => native(inner, { ...context, defaultResolver: options.defaultResolver }),
  });

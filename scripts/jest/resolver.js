const native = require('@react-native/jest-preset/jest/resolver.js');
const reanimated = require('react-native-reanimated/jest/resolver.js');

// Both libraries bring a resolver and Jest takes one: each asks the next.
module.exports = (name, options) =>
  reanimated(name, {
    ...options,
    defaultResolver: (inner, context) => native(inner, { ...context, defaultResolver: options.defaultResolver }),
  });

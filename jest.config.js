const alias = { '^#/(.*)$': '<rootDir>/src/$1' };
const common = {
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
};

module.exports = {
  // Only a hanging test reaches it. In a fresh clone the first render compiles all of React Native.
  testTimeout: 5 * 60_000,
  reporters: process.env.CI ? [['summary', { summaryThreshold: 0 }]] : ['default'],
  projects: [
    {
      ...common,
      displayName: 'unit',
      testEnvironment: 'node',
      testMatch: ['**/*.test.ts'],
      transform: { '\\.[jt]sx?$': 'babel-jest', '\\.(ttf|otf|png)$': 'jest-expo/src/preset/assetFileTransformer.js' },
      // React Native cannot be loaded here: every platform module that needs it has a stand-in in memory.
      moduleNameMapper: {
        '/Platform/(\\w+)/(\\w+)$': ['<rootDir>/src/Platform/$1/fakes/$2', '<rootDir>/src/Platform/$1/$2'],
        ...alias,
      },
      setupFilesAfterEnv: ['<rootDir>/scripts/jest/unit.ts'],
    },
    {
      ...common,
      displayName: 'ui',
      preset: 'jest-expo/ios',
      moduleNameMapper: alias,
      testMatch: ['**/*.test.tsx'],
      fakeTimers: { enableGlobally: true },
      resolver: '<rootDir>/scripts/jest/resolver.js',
      setupFilesAfterEnv: ['<rootDir>/scripts/jest/ui.ts'],
    },
  ],
};

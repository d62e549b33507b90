// `*.test.tsx` run in Expo's simulation of a phone, `*.test.ts` in plain Node, which is quicker and has real sockets.
// `*.walk.ts` open the app built for browsers.
module.exports = {
  testTimeout: 90_000,
  // A worker needs more memory with each test file, so Jest replaces those above this limit. At the end Jest may report
  // that a worker "has failed to exit gracefully". This is no leak: Jest waits for only half a second, and a big
  // worker, or one that is just starting, needs longer.
  workerIdleMemoryLimit: '512MB',
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      resolver: 'react-native-worklets/jest/resolver',
      setupFiles: ['react-native-gesture-handler/jestSetup', '@shopify/flash-list/jestSetup', './jest.setup.js'],
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      transformIgnorePatterns: [
        '/node_modules/react-native-reanimated/plugin/',
        '/node_modules/@react-native/babel-preset/',
      ],
    },
    {
      displayName: 'walks',
      testEnvironment: 'node',
      globalSetup: './walks/setUp.ts',
      testMatch: ['<rootDir>/walks/**/*.walk.ts'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
    {
      displayName: 'node',
      testEnvironment: 'node',
      setupFiles: ['./jest.setup.node.js'],
      // These tests use the browser's versions of the services in `src/platform`, with databases in memory.
      moduleFileExtensions: ['node.ts', 'web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'jsx', 'json', 'node'],
      moduleNameMapper: { '^react-native$': 'react-native-web' },
      testMatch: ['<rootDir>/{src,simulator}/**/*.test.ts'],
      transformIgnorePatterns: ['/node_modules/(?!expo)'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};

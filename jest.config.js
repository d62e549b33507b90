// `*.test.tsx` run as on a phone, `*.test.ts` in plain Node: quicker, and with real sockets. `*.walk.ts` open the app
// built for browsers.
module.exports = {
  testTimeout: 90_000,
  // Workers grow with each file, so the big ones are replaced. At the end Jest may say that one "has failed to exit
  // gracefully". Nothing leaks: Jest waits for half a second, and a big worker, or one that is just starting, needs longer.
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
      // What the phone offers is taken from the browser's side, on databases that live in memory.
      moduleFileExtensions: ['node.ts', 'web.ts', 'web.tsx', 'ts', 'tsx', 'js', 'jsx', 'json', 'node'],
      moduleNameMapper: { '^react-native$': 'react-native-web' },
      testMatch: ['<rootDir>/{src,simulator}/**/*.test.ts'],
      transformIgnorePatterns: ['/node_modules/(?!expo)'],
      transform: { '\\.[jt]sx?$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};

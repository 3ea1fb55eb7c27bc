const preset = require('jest-expo/android/jest-preset');

// A time that is read in the wrong zone must show.
process.env.TZ = 'Asia/Kolkata';

module.exports = {
  ...preset,
  // The first drawing on a busy machine takes its time.
  testTimeout: 90_000,
  // Else the application's log hides what fails: `--silent=false` shows it.
  silent: true,
  testMatch: ['<rootDir>/(app|services|scripts|test)/**/*.test.ts?(x)'],
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace(
      '(?!(',
      '(?!(@shopify/flash-list|react-redux|@noble/ciphers|@maplibre|@mapbox/point-geometry|pbf|',
    ),
  ),
  // In tests, the form for Node: the one for browsers and phones finds no network there.
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    '^axios$': 'axios/dist/node/axios.cjs',
    '^@maplibre/geojson-vt$': '<rootDir>/node_modules/@maplibre/geojson-vt/dist/geojson-vt.js',
  },
  globalSetup: '<rootDir>/scripts/prepareTests.ts',
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
};

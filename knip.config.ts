import type { KnipConfig } from 'knip';

/** Finds files, exports and packages that nothing uses; `npm test` runs it. */
const config: KnipConfig = {
  // The tool takes `app/` for the routes of a router, and everything in it for used.
  expo: false,
  include: ['files', 'exports', 'types', 'dependencies'],
  entry: [
    'app/**/*.web.{ts,tsx}',
    'scripts/*.{ts,mjs,js}',
    'services/main.ts',
    'e2e/**/*.ts',
    'test/**/*.{ts,tsx}',
    '{app,services}/**/*.test.{ts,tsx}',
    // Named in app.config.ts.
    'plugins/*.ts',
    // Run as programs of their own, or put into pages.
    'services/**/write*.ts',
    'services/pages/*.js',
  ],
  project: ['{app,services,scripts,e2e,test,bench,trial,plugins}/**/*.{ts,tsx}', '!bench/blank/**'],
  ignoreExportsUsedInFile: true,
  // Used by commands and configurations, not by imports.
  ignoreDependencies: [
    '@mdi/svg',
    'axe-core',
    'babel-plugin-dynamic-import-node',
    'dependency-cruiser',
    'expo-font',
  ],
};

// The tool wants a default export.
export default config;

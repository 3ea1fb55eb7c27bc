import type { KnipConfig } from 'knip';

/** Finds files, exports and packages that nothing uses; `npm test` runs it. */
const config: KnipConfig = {
  entry: [
    'scripts/*.{ts,mjs,js}',
    'services/main.ts',
    'e2e/**/*.ts',
    'test/**/*.{ts,tsx}',
    '{app,services}/**/*.test.{ts,tsx}',
    // Run as programs of their own, or put into pages.
    'services/**/write*.ts',
    'services/pages/*.js',
  ],
  project: ['{app,services,scripts,e2e,test,bench,trial}/**/*.{ts,tsx}', '!bench/blank/**'],
  ignoreExportsUsedInFile: true,
  // Used by commands and configurations, not by imports.
  ignoreDependencies: ['@mdi/svg', 'axe-core', 'babel-plugin-dynamic-import-node', 'dependency-cruiser'],
};

// The tool wants a default export.
export default config;

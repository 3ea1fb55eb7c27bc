import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { findChromium } from './scripts/findChromium';

/**
 * The browser heeds only the last list of features to leave out: the test runner's own one, and the two pages that
 * would be loaded with every window for the pop-ups of an address bar that nobody sees.
 */
const withoutFeatures = [
  ...['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup'],
  ...['AvoidUnnecessaryBeforeUnloadCheckSync', 'DestroyProfileOnBrowserClose', 'DialMediaRouteProvider'],
  ...['GlobalMediaControls', 'HttpsUpgrades', 'LensOverlay', 'MediaRouter', 'PaintHolding', 'Translate'],
  ...['ThirdPartyStoragePartitioning', 'BlockOriginHeaderModificationOnRedirect', 'OptimizationHints'],
  ...['AvoidCorsURLLoaderRestartOnRedirect', 'NetworkTimeServiceQuerying', 'AimEnabled', 'AutoDeElevate'],
  // Made-up hosts count as the Internet, and may not lead to the services on this machine.
  'LocalNetworkAccessChecks',
];

export default defineConfig({
  projects: [
    { name: 'browser', testDir: 'e2e' },
    // The phone's own bundle, on a make-believe phone.
    {
      name: 'Android',
      testDir: 'test/androidHost',
      testMatch: '*.spec.ts',
      dependencies: ['Android bundle'],
    },
    { name: 'Android bundle', testDir: 'test/androidHost', testMatch: 'bundle.setup.ts' },
  ],
  globalSetup: './e2e/globalSetup.ts',
  fullyParallel: true,
  forbidOnly: true,
  // One for each core that the run may use: a journey mostly waits. Each needs a gigabyte.
  workers: Math.min(8, Math.max(2, availableParallelism())),
  // A journey that fails runs once more, with a trace. One that passes then is named at the end of `npm test`.
  retries: 1,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  outputDir: 'test-results',
  use: {
    browserName: 'chromium',
    viewport: { width: 412, height: 892 },
    // Nobody looks at these pictures, and a sharp screen takes a third more of the machine.
    deviceScaleFactor: 1,
    locale: 'en-US',
    timezoneId: 'Europe/London',
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findChromium(),
      args: [`--disable-features=${withoutFeatures.join()}`],
    },
  },
});

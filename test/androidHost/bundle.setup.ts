import { test } from '@playwright/test';

import { exportAndroid } from '../../scripts/exportAndroid';

test('the release bundle is as new as its sources', async () => {
  test.setTimeout(600_000);
  await exportAndroid();
});

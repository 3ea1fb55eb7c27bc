import { test } from './fixtures';
import { writeFileSync, readFileSync } from 'node:fs';
test('map', async ({ phone, backEnd }) => {
  await phone.goto(`/services/map/4/8/5`);
});

/*
 * Checks that the background task is defined under the name that the Kotlin receiver holds in
 * `TASK`, by reading its source as text.
 */
import { readFileSync } from 'node:fs';

import { phone } from '../../../test/phone';
import { pushMessaging } from './pushMessaging';

it('has its task under the name by which the phone registers it after an update', () => {
  pushMessaging.setBackgroundHandler(jest.fn());
  const receiver = readFileSync('plugins/PushReceiver.kt', 'utf8');
  // With no task at all the loop below would pass without checking anything.
  expect(phone.handlers.tasks.size).toBe(1);
  for (const name of phone.handlers.tasks.keys()) expect(receiver).toContain(`TASK = "${name}"`);
});

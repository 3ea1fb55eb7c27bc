import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';

import { test as base } from '@playwright/test';

import { androidBuild } from '../../scripts/exportAndroid';
import { type BackEnd, connect } from '../../services/connect';
import { startServices } from '../../services/startServices';
import type { Installed } from './device';
import { readNativeKnowledge } from './kotlin/nativeKnowledge';
import { createPhone, type Phone } from './phone';

/** Each brand is the same bundle in a project of its own (see app.config.ts). */
const brands = {
  halvern: { name: 'Halvern', identifier: 'com.halvern.alerting' },
  ardenix: { name: 'Ardenix', identifier: 'com.halvern.ardenix' },
  farovia: { name: 'Farovia', identifier: 'com.halvern.farovia' },
};

interface TestFixtures {
  brand: keyof typeof brands;
  backEnd: BackEnd;
  /** A new phone with the release bundle on it, not started yet. */
  phone: Phone;
}

interface WorkerFixtures {
  services: BackEnd;
  release: { script: Script; knowledge: ReturnType<typeof readNativeKnowledge> };
}

export const test = base.extend<TestFixtures, WorkerFixtures>({
  brand: ['halvern', { option: true }],
  release: [
    async ({}, use) => {
      const filename = androidBuild.script;
      await use({
        script: new Script(readFileSync(filename, 'utf8'), { filename }),
        knowledge: readNativeKnowledge(),
      });
    },
    { scope: 'worker' },
  ],
  services: [
    async ({}, use) => {
      const { port, close } = await startServices({ port: 0 });
      await use(connect(port));
      await close();
    },
    { scope: 'worker' },
  ],
  backEnd: async ({ services }, use) => {
    await services.reset();
    await use(services);
  },
  phone: async ({ backEnd, brand, context, release }, use) => {
    const origin = `http://localhost:${backEnd.port}`;
    const application: Installed = { ...brands[brand], version: '5.1.1', extra: { origin } };
    const phone = createPhone({ application, port: backEnd.port, web: context, ...release });
    await use(phone);
    phone.switchOff();
  },
});

export { expect } from '@playwright/test';

import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';

import { testWithBackEnd } from '../../e2e/fixtures';
import { androidBuild } from '../../scripts/exportAndroid';
import { type NativeKnowledge, readNativeKnowledge } from './kotlin/nativeKnowledge';
import { createPhone, type Phone } from './phone';

/** The same bundle becomes one brand or the other by the identifier of its project (see app.config.ts). */
const brands = {
  halvern: { name: 'Halvern', identifier: 'com.halvern.alerting' },
  ardenix: { name: 'Ardenix', identifier: 'com.halvern.ardenix' },
  farovia: { name: 'Farovia', identifier: 'com.halvern.farovia' },
};

interface Release {
  script: Script;
  knowledge: NativeKnowledge;
}

export const test = testWithBackEnd.extend<{ phone: Phone }, { release: Release }>({
  release: [
    async ({}, use) => {
      const filename = androidBuild.script;
      const script = new Script(readFileSync(filename, 'utf8'), { filename });
      await use({ script, knowledge: readNativeKnowledge() });
    },
    { scope: 'worker' },
  ],
  /** New, with the release bundle on it, which hasn't been started yet. */
  phone: async ({ backEnd: { port }, brand, context, release }, use) => {
    const extra = { origin: `http://localhost:${port}` };
    const application = { ...brands[brand], version: '5.1.1', extra };
    const phone = createPhone({ ...release, application, port, web: context });
    await use(phone);
    phone.switchOff();
  },
});

export { expect } from '@playwright/test';

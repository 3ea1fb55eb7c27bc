/*
 * Checks by tables which addresses portalOf assigns to a portal, and what toFileName makes of a
 * name or refuses.
 */
import { setEnvironmentUrl } from '../../core/config/setEnvironmentUrls';
import { toFileName } from './portalFiles';
import { portalOf } from './portalPages';

// portalOf builds its patterns from the addresses in force at each call, so the environment has to
// be set first.
beforeAll(() => setEnvironmentUrl({ env: 'Prod' }));

const site = 'alerts.localhost:4000';

// The whole origin has to match, including scheme and port: https fails where http is configured,
// and a.b fails because a workspace is one label without dots.
it.each([
  [`http://acme.console.${site}/alerts?x=1`, 'console'],
  [`HTTP://Acme.Console.${site}`, 'console'],
  [`http://account.${site}/ardenix`, 'account'],
  [`http://identity.${site}/SignIn`, 'identity'],
  [`https://acme.console.${site}/`, undefined],
  [`http://console.${site}/`, undefined],
  [`http://a.b.console.${site}/`, undefined],
  [`http://acme.console.${site}.evil.test/`, undefined],
  [`http://acme.console.${site}@evil.test/`, undefined],
  [`http://evil.test/http://acme.console.${site}/`, undefined],
  [`http://evil.test\\@acme.console.${site}/`, undefined],
  ['http://acme-console-alerts.localhost:4000/', undefined],
  [`javascript:'http://acme.console.${site}/'`, undefined],
  ['', undefined],
])('hears %s as %s', (address, portal) => {
  expect(portalOf(address)).toBe(portal);
});

it.each([
  ['plan.pdf', 'plan.pdf'],
  ['../../etc/plan.pdf', 'plan.pdf'],
  ['C:\\temp\\plan.pdf', 'plan.pdf'],
  ['what? <plan>.pdf', 'what_ _plan_.pdf'],
  ['Plan #2 [final] 100%.pdf', 'Plan _2 _final_ 100_.pdf'],
])('keeps the file %j as %s', (name, expected) => {
  expect(toFileName(name)).toBe(expected);
});

// Only the part after the last slash counts: 'plans/' leaves '' and 'plans/..' leaves '..', and
// both are refused.
it.each(['', '..', 'plans/', 'plans/..'])('refuses the file name %j', (name) => {
  expect(() => toFileName(name)).toThrow('Not a file name');
});

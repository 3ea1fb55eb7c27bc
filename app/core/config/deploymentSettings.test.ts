/*
 * Tests how the settings of a deployment are laid over those for the local machine, and which
 * display name an application identifier leads to.
 */
import { getApplicationName, getBrand } from './AppConfig';
import { readDeploymentSettings } from './deploymentSettings';

it('talks to the own machine unless a deployment is given', () => {
  const origin = 'http://halvern.phone.alerts.localhost:4000';
  const { hosts, keys } = readDeploymentSettings({ origin, mapToken: 'pk.own' });
  expect(keys.mapbox).toBe('pk.own');
  expect(hosts.Qarn.ProdEU).toBe('http://halvern.phone.alerts.localhost:4000/services/ProdEU/qarn');
  // Only the scheme differs from the plain service address: the first "http" of the origin becomes
  // "ws".
  expect(hosts.WSRiskIntelligenceApi.Prod).toBe(
    'ws://halvern.phone.alerts.localhost:4000/services/Prod/riskintelligence',
  );
  // A page replaces the whole host and keeps the port, so halvern.phone.alerts.localhost:4000
  // becomes [workspace].console.alerts.localhost:4000.
  expect(hosts.WorkspaceLogin.Prod).toBe('http://[workspace].console.alerts.localhost:4000');
  expect(hosts.Identity.RedirectUri.Prod).toBe('http://identity.alerts.localhost:4000/callback');
  expect([hosts.AnalyticStoreApi.Dev, hosts.AnalyticStoreApi.Dodiziru]).toEqual(['', '']);
});

it('takes the records of a deployment whole and keeps the others', () => {
  const keys = { mapbox: 'a', riskLine: 'b', riskLineCompany: 'c', locationIq: 'd', googlePlaces: 'e' };
  // The deployment brings no hosts, so those built from the origin have to remain.
  const settings = readDeploymentSettings({
    origin: 'http://localhost:4000',
    deployment: { keys, features: [] },
  });
  expect(settings).toMatchObject({ keys, features: [] });
  expect(settings.hosts.Qarn.Prod).toBe('http://localhost:4000/services/Prod/qarn');
});

// Plain objects inherit "constructor", so a lookup that didn't check for own keys would find
// something under it.
it.each([
  ['com.halvern.alerting', 'Halvern'],
  ['com.halvern.ardenix', 'Ardenix'],
  ['com.halvern.farovia', 'Farovia'],
  ['com.halvern.other', undefined],
  ['constructor', undefined],
])('knows the application %s as %s', (identifier, name) => {
  expect(getApplicationName(getBrand(identifier))).toBe(name);
});

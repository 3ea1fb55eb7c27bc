import { listAlertsAt } from './listCommunityAlerts';

const hour = 3600000;
const start = Date.parse('2027-01-01T00:00:00Z');

it('each community has bad weather and an emergency at every hour, each with an area of its own', () => {
  for (let at = start; at < start + 60 * hour; at += 1.09 * hour) {
    const alerts = listAlertsAt(at);
    const current = alerts.filter(({ expiration }) => Date.parse(expiration) > at);
    for (const town of ['Boston', 'New York', 'London', 'Berlin', 'Paris']) {
      const here = current.filter(({ areaName }) => areaName === town);
      expect(here.map(({ alertType }) => alertType)).toEqual(
        expect.arrayContaining(['Emergency', 'General']),
      );
    }
    expect(alerts.length).toBeGreaterThan(current.length);
    const areas = alerts.map(({ boundaries }) => JSON.stringify(boundaries));
    expect(new Set(areas).size).toBe(alerts.length);
  }
});

import { serveTests } from './testClient';

const client = serveTests();

it('cuts tiles with the places that a zoom has room for', async () => {
  const { http } = client;
  const namesAt = async (tile: string) =>
    String((await http.get(`/tiles/${tile}`, { responseType: 'arraybuffer' })).data);
  const [london, england, world] = await Promise.all(['10/511/340', '5/15/10', '0/0/0'].map(namesAt));
  expect(london).toContain('Chelsea');
  expect(england).toContain('Birmingham');
  expect(england).not.toContain('Chelsea');
  expect(world).toContain('Brazil');
  for (const layer of ['countries', 'places', 'built', 'water']) {
    expect(london).toContain(layer);
    expect(england).toContain(layer);
  }
  expect(world).not.toContain('Luxembourg');
  const refused = ['3/8/0', '3/-1/0', 'x/0/0', '16/0/0'].map(async (tile) => http.get(`/tiles/${tile}`));
  expect((await Promise.all(refused)).map(({ status }) => status)).toEqual([404, 404, 404, 404]);
});

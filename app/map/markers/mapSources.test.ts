import { toSources } from './mapSources';

it('keeps its layers in their order when the person is found', () => {
  const lists = { lines: [], polygon: [], radius: [], marker: [] };
  const layersFor = (person?: Parameters<typeof toSources>[1]) =>
    toSources(lists, person, jest.fn()).map(({ id }) => id);
  const position: [number, number] = [10.7, 59.9];
  expect([layersFor({ position }), layersFor({ position, radius: 800 })]).toEqual([layersFor(), layersFor()]);
});

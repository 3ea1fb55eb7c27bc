import type { Map as MapLibre } from 'maplibre-gl';

const [firstPauseMs, longestPauseMs] = [1000, 30_000];

/**
 * Asks again for the parts of the world that didn't come, which the library doesn't: each time a little later, and at
 * once when the network is back.
 */
export const completeWorld = (map: MapLibre): void => {
  let pause = firstPauseMs;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const refresh = (): void => {
    clearTimeout(timer);
    timer = undefined;
    const sources = Object.entries(map.getStyle().sources);
    sources.filter(([, { type }]) => type === 'vector').forEach(([id]) => map.refreshTiles(id));
  };
  map.on('error', (event) => {
    // With a listener, the map no longer reports errors by itself.
    // eslint-disable-next-line no-console
    if (!('tile' in event)) return console.error(event.error);
    if (timer) return;
    timer = setTimeout(refresh, pause);
    pause = Math.min(pause * 2, longestPauseMs);
  });
  map.on('idle', () => {
    if (!timer) pause = firstPauseMs;
  });
  window.addEventListener('online', refresh);
  void map.once('remove', () => {
    clearTimeout(timer);
    window.removeEventListener('online', refresh);
  });
};

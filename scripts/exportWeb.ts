import { prepareWorld } from '../services/world/prepareWorld';
import { buildOnce } from './buildOnce';

const target = 'dist/web';

/** The web build, and beside it the map's world, so that no services that start later have to prepare it. */
export const exportWeb = async (): Promise<void> => {
  const commands = [`npx expo export --platform web --output-dir ${target}`];
  await Promise.all([buildOnce({ target, reader: 'the browser', commands }), prepareWorld()]);
};

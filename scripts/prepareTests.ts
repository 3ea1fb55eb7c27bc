import { prepareWorld } from '../services/world/prepareWorld';

// Once for all workers, before they begin. The test runner wants a default export.
export default prepareWorld;

import { exportWeb } from '../scripts/exportWeb';

/** The journeys run in the exported application: it is made anew where a source is newer. */
const globalSetup = (): Promise<void> => exportWeb();

// The test runner wants a default export.
export default globalSetup;

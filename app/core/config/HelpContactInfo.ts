import { deploymentSettings } from './deploymentSettings';

/** Telephone numbers and e-mail addresses of the support. */
export const HelpContactInfo = Object.freeze(deploymentSettings.support);

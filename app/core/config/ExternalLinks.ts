import { deploymentSettings } from './deploymentSettings';

/** Pages outside the application: the statements on privacy, copyright and terms of each brand. */
export const ExternalLinks = Object.freeze(deploymentSettings.pages);

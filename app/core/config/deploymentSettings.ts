import { buildSettings } from '../../platform/buildSettings';
import type { DeploymentSettings } from './deploymentSettings.types';
import { localDeployment } from './localDeployment';

/** A record that the deployment gives counts as a whole: no host of it falls back to the own machine. */
export const readDeploymentSettings = (settings: Readonly<Record<string, unknown>>): DeploymentSettings => ({
  ...localDeployment(String(settings.origin)),
  ...(settings.deployment as Partial<DeploymentSettings> | undefined),
});

/** Hosts, service keys and contacts of the deployment that this build belongs to. */
export const deploymentSettings = readDeploymentSettings(buildSettings);

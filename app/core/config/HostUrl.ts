import { deploymentSettings } from './deploymentSettings';
import type { Hosts } from './deploymentSettings.types';
import { Environment } from './Environment';

const { SelfPortal, ...groups } = deploymentSettings.hosts;

const onArdenixPage = Object.fromEntries(
  Object.entries(SelfPortal.WebUri).map(([environment, address]) => [environment, `${address}/ardenix`]),
) as Hosts;

const portalIds: Readonly<Record<Environment, number>> = Object.freeze({
  [Environment.Dev]: 1,
  [Environment.Prod]: 509,
  [Environment.ProdEU]: 1,
  [Environment.Beta]: 576,
  [Environment.Stack]: 1,
  [Environment.Integration]: 1,
  [Environment.Dodiziru]: 1,
});

/** The base address of every service in every environment. */
export const HostUrl = Object.freeze({
  ...groups,
  ArdenixLogin: Object.freeze(onArdenixPage),
  SelfPortal: Object.freeze({ ...SelfPortal, PortalId: portalIds }),
});

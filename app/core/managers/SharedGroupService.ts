import { appGroup } from '../../platform/appGroup';
import type { ApplicationStateName } from '../../platform/applicationState.types';
import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { log } from '../utils/log';
import { buildRIConfig, buildSessionRecord, buildVizeZiduvConfig, type SharedTimer } from './sharedRecords';

const groupIds: Readonly<Record<string, string>> = {
  [Constants.HALVERN]: Constants.APP_GROUP_IDENTIFIER_HALVERN,
  [Constants.ARDENIX]: Constants.APP_GROUP_IDENTIFIER_ARDENIX,
  [Constants.FAROVIA]: Constants.APP_GROUP_IDENTIFIER_FAROVIA,
};

const stateKey = 'halvernAppState';

/** Starts the write; nobody waits for it. All but the application's state holds tokens or keys. */
const saveToAppGroup = async (value: unknown, key: string): Promise<void> => {
  const groupId = groupIds[AppConfig.Brand ?? ''];
  if (!groupId) return;
  log('APP GROUP', 'write', key);
  void appGroup
    .write(groupId, key, JSON.stringify(value), { secret: key !== stateKey })
    .catch(() => log('APP GROUP', 'not written', key));
};

const saveSession = async (): Promise<void> => saveToAppGroup(await buildSessionRecord(), 'halvernData');
const saveRIConfig = async (): Promise<void> => saveToAppGroup(await buildRIConfig(), 'appRiConfigKey');
const saveVizeZiduvConfig = (timer?: SharedTimer, alertId?: string): Promise<void> =>
  saveToAppGroup(buildVizeZiduvConfig(timer, alertId), 'appVizeZiduvConfigKey');

/** What the native parts of iOS read: the location monitor and the notification extension. */
export const SharedGroupService = {
  saveToAppGroup,
  saveRIConfig,
  saveVizeZiduvConfig,
  synchronize: async (state: ApplicationStateName): Promise<void> => {
    await saveToAppGroup(state, stateKey);
    if (state === 'background') await saveSession();
  },
  /** After a sign-out: no record keeps a token of the last person. */
  forgetPerson: async (): Promise<void> => {
    await Promise.all([saveSession(), saveRIConfig(), saveVizeZiduvConfig()]);
  },
};

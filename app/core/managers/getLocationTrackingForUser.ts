import { keyValueStorage } from '../../platform/keyValueStorage';
import { Constants } from '../config/Constants';
import { readReportingUsers } from './readReportingUsers';

/** Whether the signed-in person reports the location from this phone. */
export const getLocationTrackingForUser = async (): Promise<'true' | false> => {
  const userId = await keyValueStorage.get(Constants.RI.ID);
  return userId && (await readReportingUsers()).includes(userId) ? 'true' : false;
};

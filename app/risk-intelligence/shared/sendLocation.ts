import { LocationService } from '../../core/managers/LocationService';
import { log } from '../../core/utils/log';
import { RiskIntelligenceApiService } from '../api/RiskIntelligenceApiService';
import { buildLocationReport } from '../reports/buildLocationReport';

const report = async (userId: string, contentKey: string, options: { ghosted: boolean }): Promise<void> => {
  // An empty key would leave the place open to everybody.
  if (!userId || !contentKey) throw new Error('No user or no content key');
  const position = await LocationService.getPositionBackground();
  if (!position.success) throw new Error(`No position, code ${position.error.code}`);
  const body = await buildLocationReport(position.data, contentKey, options);
  const reply = await RiskIntelligenceApiService.sendLocation(userId, body);
  log('sendLocation response:', reply?.status);
};

/** Sends one report of where the person is. Never rejects: a report that fails is dropped. */
export const sendLocation = (
  userId: string,
  contentKey: string,
  options: { ghosted: boolean },
): Promise<void> =>
  report(userId, contentKey, options).catch((error: unknown) => log('sendLocation error:', String(error)));

import { passTime } from '../../../test/passTime';
import { startApp } from '../../../test/startApp';
import { showSessionTimeoutDialog } from '../../auth/shared/loginReducer';
import { trackLocation } from '../../core/location/LocationTrackingService';
import { authorizationManager } from '../../core/network/authorizationManager';
import { changeSetting_LocationReporting } from '../../core/settings/settingsService';
import { Time } from '../../core/utils/dayjs';
import { getProfileRI } from '../shared/getProfileRI';
import { RiskIntelligenceApiService } from '../shared/RiskIntelligenceApiService';

it('has another token of risk intelligence from the account, and sends again what the ended one was refused', async () => {
  const app = await startApp({ person: 'sam' });
  const refuseToken = async (times: number) => {
    await authorizationManager.setToken('RIVO_TOKEN', 'ended');
    await app.reply({ method: 'PUT', path: '/users/_myself', status: 401, times });
    return RiskIntelligenceApiService.putInPanic();
  };
  expect(await refuseToken(1)).toMatchObject({ fate: 'taken' });
  // The new one is refused, too.
  passTime(Time.hour);
  expect(await refuseToken(2)).toMatchObject({ reason: 'signedOut' });
  expect([await app.requests('/authenticated'), await app.requests('PUT')]).toMatchObject([
    { length: 2 },
    { length: 4 },
  ]);
});

it('says once to whoever reports their location that nobody hears of it without a new sign-in', async () => {
  const { dispatch, getState, expireIdentity, expireRisk } = await startApp({ person: 'sam' });
  const isTold = () => getState().loginReducer.showDialog;
  await dispatch(getProfileRI());
  await dispatch(changeSetting_LocationReporting(true));
  await expireIdentity();
  await expireRisk();
  await trackLocation();
  expect(isTold()).toBe(true);
  dispatch(showSessionTimeoutDialog(false));
  await trackLocation();
  expect(isTold()).toBe(false);
});

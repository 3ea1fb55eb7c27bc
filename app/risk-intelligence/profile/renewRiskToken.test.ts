import { passTime } from '../../../test/passTime';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { Time } from '../../core/utils/dayjs';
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

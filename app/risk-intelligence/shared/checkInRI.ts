import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import type { AppThunk } from '../../core/store/types';
import { beaconV1Client } from '../api/beaconV1Client';
import { setPanicStatus } from './panicAlertsRIReducer';

/** Reports the person safe, which ends a panic once the service has taken it. */
export const checkInRI = (): AppThunk<Promise<void>> => async (dispatch) => {
  const path = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;
  const reply = await beaconV1Client().request({ method: 'PUT', path, query: { ci: 1 } });
  if (reply?.status === HttpStatusCode.SUCCESS) dispatch(setPanicStatus(false));
};

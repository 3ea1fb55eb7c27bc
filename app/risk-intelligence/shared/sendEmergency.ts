import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { beaconV1Client } from '../api/beaconV1Client';

/** Tells an emergency contact of the person's panic. */
export const sendEmergency =
  (phone: string): AppThunk<Promise<void>> =>
  async () => {
    await beaconV1Client().post(joinPath(RelativePathUrl.RIEmergencies, phone));
  };

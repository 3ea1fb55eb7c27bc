import { hideModal, showModal } from '../../components/dialogs/showModal';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { beaconV1Client } from '../api/RiskIntelligenceApiService';
import { setPanicStatus } from './panicAlertsRIReducer';

const tellFailure = (): AppThunk => (dispatch) => {
  const ok = { text: localeStrings.okText, isDefault: true, onPressButton: () => dispatch(hideModal()) };
  dispatch(
    showModal({
      title: localeStrings.error,
      description: localeStrings.genericErrorMessage,
      listButtons: [ok],
    }),
  );
};

/** Declares the person's panic. It counts only once the service has taken it. */
export const putUserInPanic = (): AppThunk<Promise<void>> => async (dispatch) => {
  const myself = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;
  const reply = await beaconV1Client().put(myself, { panicked: '1' });
  if (reply?.status === HttpStatusCode.SUCCESS) dispatch(setPanicStatus(true));
  else dispatch(tellFailure());
};

/** Tells an emergency contact of the person's panic. */
export const sendEmergency =
  (phone: string): AppThunk<Promise<void>> =>
  async () => {
    await beaconV1Client().post(joinPath(RelativePathUrl.RIEmergencies, phone));
  };

/** Reports the person safe, which ends a panic once the service has taken it. */
export const checkInRI = (): AppThunk<Promise<void>> => async (dispatch) => {
  const path = RelativePathUrl.RIUsers + RelativePathUrl.RIMyself;
  const reply = await beaconV1Client().request({ method: 'PUT', path, query: { ci: 1 } });
  if (reply?.status === HttpStatusCode.SUCCESS) dispatch(setPanicStatus(false));
};

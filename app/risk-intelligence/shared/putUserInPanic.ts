import { hideModal } from '../../components/dialogs/hideModal';
import { showModal } from '../../components/dialogs/showModal';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { beaconV1Client } from '../api/beaconV1Client';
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

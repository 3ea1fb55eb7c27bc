import { setAppUpdateModal, setForceUpdate } from '../../auth/shared/loginReducer';
import { hideModal } from '../../components/dialogs/hideModal';
import { showModal } from '../../components/dialogs/showModal';
import type { UIModalConfig } from '../../components/dialogs/UIModalConfig';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/applicationInfo';
import { Constants } from '../config/Constants';
import { currentStore } from '../store/currentStore';
import { log } from '../utils/log';
import { addTimeToDate, compareDates } from '../utils/shownTimes';
import { AppIdentifier } from './AppIdentifier';
import { GotoAppStore } from './GotoAppStore';
import { isStoreVersionNewer } from './isStoreVersionNewer';

interface Update {
  isAvailable: boolean;
  isForced: boolean;
}

/** A release without a date counts as released now. */
const isOverdue = (releaseDate?: string): boolean => {
  const now = new Date();
  const deadline = addTimeToDate(releaseDate ?? now, Constants.FORCE_UPDATE_DAYS, 'day');
  return compareDates(now, deadline) > 0;
};

const findUpdate = async (): Promise<Update> => {
  if (!Constants.IS_UPDATE_APP) return { isAvailable: false, isForced: false };
  const offer = await applicationInfo.storeVersion(AppIdentifier());
  const isAvailable = isStoreVersionNewer(applicationInfo.version, offer.version);
  return { isAvailable, isForced: isAvailable && isOverdue(offer.currentVersionReleaseDate) };
};

const publish = ({ isAvailable, isForced }: Update): void => {
  currentStore.dispatch(setAppUpdateModal(isAvailable));
  currentStore.dispatch(setForceUpdate(isForced));
};

const dismiss = (): void => {
  publish({ isAvailable: false, isForced: false });
  currentStore.dispatch(hideModal());
};

const dialog = (isForced: boolean): UIModalConfig => {
  const open = {
    text: localeStrings.updateAvailableOpenStoreBtn,
    isDefault: true,
    onPressButton: () => void GotoAppStore(),
  };
  const close = { text: localeStrings.updateAvailableDismissBtn, onPressButton: dismiss };
  return {
    visible: true,
    title: localeStrings.updateAvailableTitle,
    description: localeStrings.updateAvailableDescription,
    listButtons: isForced ? [open] : [open, close],
  };
};

/** Asks the store for a newer version and offers it. Without one, a dialog that is up stays. */
export const setAppStoreVersions = async (): Promise<void> => {
  try {
    const update = await findUpdate();
    publish(update);
    const isOffered = currentStore.getState().featuresReducer.isUpdateAppOn;
    if (update.isAvailable && isOffered) currentStore.dispatch(showModal(dialog(update.isForced)));
  } catch (error) {
    log('APP STORE', 'no answer', String(error));
  }
};

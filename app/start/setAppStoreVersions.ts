import { hideModal, showModal } from '../components/dialogs/showModal';
import { tellLinkFailed } from '../components/toast/openLink';
import { AppConfig, BundleId, isIOS } from '../core/config/AppConfig';
import { Constants } from '../core/config/Constants';
import { deploymentSettings } from '../core/config/deploymentSettings';
import { isSignedIn } from '../core/session/sessionReducer';
import { currentStore } from '../core/store/currentStore';
import type { RootState } from '../core/store/types';
import { addTimeToDate, compareDates } from '../core/utils/dateTimeUtils';
import { logFault } from '../core/utils/log';
import { localeStrings } from '../localization/localeStrings';
import { applicationInfo } from '../platform/device/applicationInfo';
import { links } from '../platform/device/links';
import { hasSOS, openSOS } from '../safety/shared/SOSCard';

/** The application's name in the store: each brand is an application of its own. */
const AppIdentifier = (): string =>
  isIOS ? deploymentSettings.appStoreIdentifiers[AppConfig.Brand ?? 'halvern'] : BundleId;

const id = 'update';

const dismiss = (): void => void currentStore.dispatch(hideModal(id));

/** Opens the application's page in the store. Nobody is kept out by a version that their phone can't get. */
const GotoAppStore = async (): Promise<void> => {
  const page = isIOS ? 'itms-apps://apps.apple.com/app/id' : 'market://details?id=';
  try {
    await links.open(`${page}${AppIdentifier()}`);
  } catch (error) {
    logFault('APP STORE', error);
    dismiss();
    tellLinkFailed();
  }
};

/**
 * Compares part by part, as numbers. A part that is missing or no number counts as equal, and the store's
 * further parts aren't looked at: 5.1 isn't told of 5.1.1.
 */
export const isStoreVersionNewer = (running?: string, offered?: string): boolean => {
  if (!running || !offered) return false;
  const theirs = offered.split('.');
  for (const [index, part] of running.split('.').entries()) {
    const difference = parseInt(theirs[index] ?? '', 10) - parseInt(part, 10);
    if (difference) return difference > 0;
  }
  return false;
};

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

const offer = (isForced: boolean): void => {
  const open = {
    text: localeStrings.updateAvailableOpenStoreBtn,
    isDefault: true,
    onPressButton: () => void GotoAppStore(),
  };
  // There may be no network for an update where somebody needs help.
  const callForHelp = {
    text: localeStrings.sosSliderText,
    autoText: 'SOS',
    isDestructive: true,
    isOffered: (state: RootState) => isSignedIn(state) && hasSOS(state),
    onPressButton: () => void currentStore.dispatch(openSOS()),
  };
  const close = { text: localeStrings.updateAvailableDismissBtn, onPressButton: dismiss };
  currentStore.dispatch(
    showModal({
      id,
      weight: 'update',
      title: localeStrings.updateAvailableTitle,
      description: localeStrings.updateAvailableDescription,
      listButtons: [open, isForced ? callForHelp : close],
    }),
  );
};

/** Asks the store for a newer version and offers it. Without one, a dialog that is up stays. */
export const setAppStoreVersions = async (): Promise<void> => {
  try {
    const update = await findUpdate();
    const isOffered = currentStore.getState().featuresReducer.isUpdateAppOn;
    if (update.isAvailable && isOffered) offer(update.isForced);
  } catch (error) {
    logFault('APP STORE no answer', error);
  }
};

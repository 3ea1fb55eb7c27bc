import { Brand } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { currentStore } from './currentStore';

/** The switches that depend on the brand of this build; each is computed when asked. */
export const featureManager = {
  get IsArdenixApp(): boolean {
    return Brand === Constants.ARDENIX;
  },
  get IsHVApp(): boolean {
    return Brand === Constants.HALVERN;
  },
  get IsVynApp(): boolean {
    return Brand === Constants.FAROVIA;
  },
  get IsEventFeed(): boolean {
    if (this.IsArdenixApp) return true;
    return currentStore.getState().permissionsReducer.featurePermissions.isEventFeedOn === true;
  },
  get IsInbox(): boolean {
    return this.IsHVApp || this.IsVynApp;
  },
};

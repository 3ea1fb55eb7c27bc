import { AppConfig } from '../config/AppConfig';
import { Constants } from '../config/Constants';
import { currentStore } from './currentStore';

/** The one way to ask for the brand, and the switches that depend on it; each is computed when asked. */
export const featureManager = {
  get IsArdenixApp(): boolean {
    return AppConfig.Brand === Constants.ARDENIX;
  },
  get IsHVApp(): boolean {
    return AppConfig.Brand === Constants.HALVERN;
  },
  get IsVynApp(): boolean {
    return AppConfig.Brand === Constants.FAROVIA;
  },
  get IsEventFeed(): boolean {
    if (this.IsArdenixApp) return true;
    return currentStore.getState().permissionsReducer.featurePermissions.isEventFeedOn === true;
  },
  get IsInbox(): boolean {
    return this.IsHVApp || this.IsVynApp;
  },
};

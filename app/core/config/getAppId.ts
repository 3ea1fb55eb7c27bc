import { Constants } from './Constants';
import { isIOS } from './isIOS';

/** The application id that the mobile service knows; the environment Stack has ids of its own. */
export const getAppId = (isStack: boolean): string => {
  if (isIOS) return isStack ? Constants.IOS_APP_ID_STACK : Constants.IOS_APP_ID;
  return isStack ? Constants.ANDROID_APP_ID_STACK : Constants.ANDROID_APP_ID;
};

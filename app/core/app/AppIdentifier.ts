import { Constants } from '../config/Constants';
import { isIOS } from '../config/isIOS';

/** The application's name in the store; all brands share it. */
export const AppIdentifier = (): string =>
  isIOS ? Constants.APP_IDENTIFIER_IOS : Constants.APP_IDENTIFIER_ANDROID;

import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { localeStrings } from '../../localization/localeStrings';

const isBrand = (brand: string): boolean => AppConfig.Brand === brand;

/** Why the application asks, in the words of its brand. */
export const getNotificationReasonText = (): string => {
  if (isBrand(Constants.ARDENIX)) return localeStrings.notificationReasonTextArdenix;
  return isBrand(Constants.FAROVIA)
    ? localeStrings.notificationReasonTextVyn
    : localeStrings.notificationReasonText;
};

export const getLocationReasonText = (): string => {
  if (isBrand(Constants.ARDENIX)) return localeStrings.locationReasonTextArdenix;
  return isBrand(Constants.FAROVIA)
    ? localeStrings.locationReasonTextFarovia
    : localeStrings.locationReasonTextHalvern;
};

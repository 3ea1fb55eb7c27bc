import { PushService } from '../../alerts/shared/PushService';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { StorageKeys } from '../../core/config/StorageKeys';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { navigateTo } from '../../core/navigation/dispatchNavigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { storedFlag } from '../../core/settings/readStoredJson';
import { attemptEach } from '../../core/utils/attempt';
import { sleep } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { getNotificationReasonText, OnboardingPage } from './OnboardingPage';

const settleMs = 100;

export const OnboardingNotificationsScreen = ({ navigation }: ScreenProps<'OnboardingNotifications'>) => {
  const goToLocation = async (): Promise<void> => {
    await attemptEach('ONBOARDING', [
      PushService.requestPermissions,
      () => storedFlag.write(StorageKeys.NOTIFICATION_ONBOARDING_DONE, true),
      devicePermissionManager.noteAndroidsAnswer,
    ]);
    await sleep(settleMs);
    navigation.dispatch(navigateTo(screenNames.OnboardingLocation));
  };
  return (
    <OnboardingPage
      id="Notification"
      title={localeStrings.notificationText}
      reason={getNotificationReasonText()}
      picture={SVGImageAssets.OnboardingNotification}
      onNext={goToLocation}
    />
  );
};

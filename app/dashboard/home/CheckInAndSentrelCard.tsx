import { loadCheckInStatus } from '../../checkin/shared/checkInActions';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { useKnown } from '../../core/known/useLoaded';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { ActionButton, ActionCard } from './ActionCard';

type Target = typeof screenNames.CheckIn | typeof screenNames.Sentrel;

/** These screens show a map of their own, which must not begin where the last one was left. */
const open = (target: Target): void => {
  mapManager.reset();
  navigation.navigate(target);
};

const CheckInButton = () => {
  const dispatch = useAppDispatch();
  const address = useAppSelector((state) => state.checkInReducer.address);
  const { value: stay, load } = useKnown('checkIn', address);
  const icon = SVGImageAssets.MapPinIcon;
  const { checkInCapsLockText, checkOutCapsText, offlineRetryButtonText } = localeStrings;
  const askAgain = () => void dispatch(loadCheckInStatus());
  if (stay === undefined) {
    const isBusy = load !== 'failed';
    const words = { text: offlineRetryButtonText, ids: unknownIds };
    return <ActionButton {...words} icon={icon} isBusy={isBusy} onPress={askAgain} />;
  }
  const openCheckIn = () => {
    // Somebody may have checked the person in or out elsewhere; the screen follows the answer.
    askAgain();
    open(screenNames.CheckIn);
  };
  return (
    <ActionButton
      ids={stay ? checkOutIds : checkInIds}
      icon={icon}
      text={stay ? checkOutCapsText : checkInCapsLockText}
      onPress={openCheckIn}
    />
  );
};

/** What a person may do of these two; without either there is no card. */
export const useCheckInAndSentrel = () => {
  // What the service says at every start is mostly what is known: the card is drawn anew for changes only.
  const mayCheckIn = useAppSelector(
    ({ permissionsReducer }) => permissionsReducer.featurePermissions.isCheckinOn === true,
  );
  const mayReport = useAppSelector(
    ({ permissionsReducer }) => permissionsReducer.featurePermissions.isSentrelOn === true,
  );
  return {
    canCheckIn: mayCheckIn && !!screenRegistry.find(screenNames.CheckIn),
    // The place is the first step of a report: without the next one it would lead nowhere.
    canReport: mayReport && !!screenRegistry.find(screenNames.SentrelNewIncident),
  };
};

/** Says where the person is, and reports what they see there. */
export const CheckInAndSentrelCard = () => {
  const { canCheckIn, canReport } = useCheckInAndSentrel();
  if (!canCheckIn && !canReport) return null;
  return (
    <ActionCard automationId="conDashboardMapCard">
      {canCheckIn && <CheckInButton />}
      {canReport && (
        <ActionButton
          ids={sentrelIds}
          icon={SVGImageAssets.CameraIcon}
          text={localeStrings.sentrelButtonText}
          onPress={() => open(screenNames.Sentrel)}
        />
      )}
    </ActionCard>
  );
};

const unknownIds = [
  'MapCardCheckInUnknown',
  'MapCardCheckInUnknownIcon',
  'MapCardCheckInUnknownButton',
] as const;
const checkInIds = ['MapCardCheckIn', 'MapCardCheckInIcon', 'MapCardCheckInButton'] as const;
const checkOutIds = ['MapCardCheckOut', 'MapCardCheckOutIcon', 'MapCardCheckOutButton'] as const;
const sentrelIds = ['MapCardSentrel', 'MapCardCameraIcon', 'MapCardSentrelButton'] as const;

import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { automationText } from '../../components/styles/testProperties';
import { StorageKeys } from '../../core/config/StorageKeys';
import { useKnown } from '../../core/known/useLoaded';
import { navigation } from '../../core/navigation/navigation';
import { getFullAddress } from '../../core/places/getFullAddress';
import { storedFlag } from '../../core/settings/readStoredJson';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { formatLongDate } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { AddressBox } from '../place/AddressBox';
import { MapSearchScreen } from '../place/MapSearchScreen';
import { type PlacePicking, usePlacePicking } from '../place/usePlacePicking';
import type { CheckInAddress } from '../types';
import { ConfirmStay } from './ConfirmStay';
import { isUnderWay, sendCheckOut } from './sendCheckIn';

interface CheckedInProps {
  stay: CheckInAddress;
  isOffline: boolean;
  onCheckOut: () => void;
}

const pinLine = (text: string) => ({
  icon: SVGImageAssets.CheckInPinIcon,
  iconId: 'iconCheckInAddress',
  text,
  textId: 'txtCheckInAddress',
});

const CheckedInBox = ({ stay, isOffline, onCheckOut }: CheckedInProps) => {
  const until = stay.expiration && {
    icon: SVGImageAssets.CheckInDatePickerIcon,
    iconId: 'iconDatePicker',
    text: localeStrings.checkedInUntilText + formatLongDate(stay.expiration),
    textId: 'txtCheckOutDate',
  };
  return (
    <AddressBox
      label={localeStrings.checkedInLabelText}
      labelId="txtCheckInAddressLabel"
      lines={[pinLine(getFullAddress(stay)), ...(until ? [until] : [])]}
      button={{
        automationId: automationText.checkOutCapsText,
        text: localeStrings.checkOutCapsText,
        isDisabled: isOffline,
        handlePress: onCheckOut,
      }}
    />
  );
};

interface PickedProps {
  picking: PlacePicking;
  isOffline: boolean;
}

/** A point far from every address has no place that one could check in at. */
const PickedBox = ({ picking: { address, isLookingUp }, isOffline }: PickedProps) => {
  const { placeId } = mapManager;
  const { noResultTitleText, placePinText } = localeStrings;
  const isNowhere = !!address && !placeId;
  const goOn = () =>
    navigation.navigate('SelectCheckOutDate', { place: { formatted_address: address, place_id: placeId } });
  return (
    <AddressBox
      label={localeStrings.checkInLabelText}
      labelId="txtCheckInAddressLabel"
      lines={[pinLine(address)]}
      hint={isNowhere ? `${noResultTitleText}\n${placePinText}` : undefined}
      button={{
        automationId: automationText.nextCapsText,
        text: localeStrings.nextCapsText,
        isDisabled: !address || isNowhere || isOffline,
        isBusy: isLookingUp,
        handlePress: goOn,
      }}
    />
  );
};

/** Leaves a mark on the phone that somebody has been here. */
const useFirstVisit = (): void => {
  useEffect(() => void attempt('CHECK-IN', () => storedFlag.write(StorageKeys.CHECKIN_ACCESSED, true)), []);
};

/** After a check-out, the next check-in starts where the phone is. While nobody knows, as after a session, it waits. */
const useFreshPlace = (isCheckedIn: boolean | undefined, { focusToCurrentLocation }: PlacePicking): void => {
  const wasCheckedIn = useRef(isCheckedIn);
  const begin = useEffectEvent(() => void focusToCurrentLocation());
  useEffect(() => {
    if (isCheckedIn === undefined) return;
    if (wasCheckedIn.current && !isCheckedIn) begin();
    wasCheckedIn.current = isCheckedIn;
  }, [isCheckedIn]);
};

/** Where the person is checked in, and the way out; else the place to check in at. */
export const CheckInScreen = () => {
  useFirstVisit();
  const dispatch = useAppDispatch();
  const { value: address, load } = useKnown(
    'checkIn',
    useAppSelector((state) => state.checkInReducer.address),
  );
  const isCheckingOut = useAppSelector(isUnderWay('checkOut'));
  const isOffline = useAppSelector((state) => state.networkReducer.isConnected === false);
  const stay = address?.isCheckInAddress ? address : undefined;
  const picking = usePlacePicking(stay && getFullAddress(stay));
  const [isAsking, setIsAsking] = useState(false);
  useFreshPlace(address === undefined ? undefined : stay !== undefined, picking);
  const checkOut = () => {
    setIsAsking(false);
    void dispatch(sendCheckOut());
  };
  return (
    <>
      <MapSearchScreen
        title={stay ? localeStrings.viewLocationHeaderTitle : localeStrings.checkInHeaderTitle}
        picking={picking}
        pin={stay ? 'checkedIn' : 'place'}
        hasSearch={!stay}
        isBusy={isCheckingOut || (address === undefined && load === 'running')}
      >
        {stay ? (
          <CheckedInBox stay={stay} isOffline={isOffline} onCheckOut={() => setIsAsking(true)} />
        ) : (
          <PickedBox picking={picking} isOffline={isOffline} />
        )}
      </MapSearchScreen>
      <ConfirmStay
        visible={isAsking && !!stay}
        title={localeStrings.confirmCheckOutTitleText}
        description={localeStrings.confirmCheckOutMessageText}
        isOffline={isOffline}
        onClose={() => setIsAsking(false)}
        onConfirm={checkOut}
      />
    </>
  );
};

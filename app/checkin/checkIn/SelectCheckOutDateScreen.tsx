import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Touchable } from '../../components/buttons/Touchable';
import { CalendarModal } from '../../components/forms/CalendarModal';
import { Loading } from '../../components/screen/Loading';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useLateReturn } from '../../core/known/useLoaded';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useKeptState } from '../../core/navigation/screenMemory';
import { closeCurrentModalPopup } from '../../core/store/modalActions';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatLongDate } from '../../core/utils/dateTimeUtils';
import { dayjs, Time } from '../../core/utils/dayjs';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { isFormerPlace } from '../place/pickPlace';
import { ConfirmStay } from './ConfirmStay';
import { isUnderWay, sendCheckIn } from './sendCheckIn';

/**
 * A stay ends with its last day: the night before, the person is there. Without a day, tomorrow. Not every service keeps parts
 * of a second.
 */
export const checkOutMomentOf = (day?: string): Date =>
  (day ? dayjs(day) : dayjs().add(1, 'day')).endOf('day').startOf('second').toDate();

/** An alert is about to open: the question gives way. */
const useDialog = () => {
  const dispatch = useAppDispatch();
  const isForced = useAppSelector((state) => state.notificationReducer.forceClose);
  const [isOpen, setIsOpen] = useState(false);
  if (isForced && isOpen) setIsOpen(false);
  useEffect(() => {
    if (isForced) dispatch(closeCurrentModalPopup(false));
  }, [dispatch, isForced]);
  return [isOpen, setIsOpen] as const;
};

const useCheckIn = (place: ScreenProps<'SelectCheckOutDate'>['place'], expiration: Date) => {
  const dispatch = useAppDispatch();
  const [isRefused, setIsRefused] = useState(false);
  const send = async (): Promise<void> => {
    const { place_id: placeId, formatted_address: address } = place;
    const stay = { placeId, expiration: expiration.toISOString(), address };
    setIsRefused(await dispatch(sendCheckIn(stay)));
  };
  return { isRefused, send, forgetRefusal: () => setIsRefused(false) };
};

interface DateBoxProps {
  date: Date;
  isRefused: boolean;
  onPress: () => void;
}

const DateBox = ({ date, isRefused, onPress }: DateBoxProps) => (
  <>
    <Text kind="strong" id="txtCheckOutDateLabel" style={styles.label}>
      {localeStrings.checkOutDateLabelText}
    </Text>
    <Touchable
      {...testProperties('conDatePicker', true)}
      role="button"
      style={[styles.box, isRefused && styles.refused]}
      onPress={onPress}
    >
      <Text id="txtCheckOutDate" style={styles.text}>
        {formatLongDate(date)}
      </Text>
      <SVGImageAssets.Calendar />
    </Touchable>
    {isRefused && (
      <Text kind="error" id="txtCheckOutDateError" role="alert" style={styles.error}>
        {localeStrings.invalidCheckOutDateError}
      </Text>
    )}
  </>
);

/** Once checked in there is nothing left to do here, also when the answer came while an alert was open. */
const useWayHome = ({ navigate }: ScreenProps<'SelectCheckOutDate'>['navigation']): void => {
  const isCheckedIn = useAppSelector((state) => state.checkInReducer.address?.isCheckInAddress === true);
  useEffect(() => {
    if (isCheckedIn) navigate('Dashboard');
  }, [isCheckedIn, navigate]);
};

/** Until when the person stays at the picked place, and the check-in itself. */
export const SelectCheckOutDateScreen = ({ place, navigation }: ScreenProps<'SelectCheckOutDate'>) => {
  const isCheckingIn = useAppSelector(isUnderWay('checkIn'));
  const isOffline = useAppSelector((state) => state.networkReducer.isConnected === false);
  const [day, setDay] = useKeptState<string | undefined>('day', () => undefined);
  const date = checkOutMomentOf(day);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const [isAsking, setIsAsking] = useDialog();
  const { isRefused, send, forgetRefusal } = useCheckIn(place, date);
  useWayHome(navigation);
  // Left open overnight, it would check people in where they were. The page before looks where they are now.
  useLateReturn(() => isFormerPlace(Time.hour) && navigation.goBack());
  const openCalendar = () => {
    forgetRefusal();
    setIsCalendarOpen(true);
  };
  const pickDay = (picked: string) => {
    setIsCalendarOpen(false);
    setDay(picked);
  };
  const confirm = () => {
    setIsAsking(false);
    void send();
  };
  return (
    <View style={styles.page}>
      <PageHeader
        title={localeStrings.confirmCheckInHeaderTitle}
        titleId="HeaderTitle"
        automationId="CheckIn"
        onBack={navigation.goBack}
      />
      {isCheckingIn ? (
        <Loading />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <Text kind="strong" id="txtCheckInAddressLabel" style={styles.label}>
            {localeStrings.checkInLabelText}
          </Text>
          <View style={styles.box}>
            <Text id="txtCheckInAddress" style={styles.text}>
              {place.formatted_address}
            </Text>
          </View>
          <DateBox date={date} isRefused={isRefused} onPress={openCalendar} />
          <Button
            automationId="ConfirmCheckIn"
            text={localeStrings.checkInCapsLockText}
            isDisabled={isRefused || isOffline}
            buttonStyle={styles.button}
            handlePress={() => setIsAsking(true)}
          />
        </ScrollView>
      )}
      {isCalendarOpen && (
        <CalendarModal
          selectedDate={date}
          earliestDay={dayjs().format('YYYY-MM-DD')}
          close={() => setIsCalendarOpen(false)}
          setDate={pickDay}
        />
      )}
      {isAsking && (
        <ConfirmStay
          title={localeStrings.confirmCheckInHeaderTitle}
          description={`${isolate(place.formatted_address)}\n-${localeStrings.untilText}-\n${isolate(formatLongDate(date))}`}
          isOffline={isOffline}
          onClose={() => setIsAsking(false)}
          onConfirm={confirm}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.backgroundGray },
  content: { padding: 16 },
  label: { marginTop: 16, marginBottom: 8 },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: Colors.checkInBorderColor,
    backgroundColor: Colors.white,
  },
  refused: { borderColor: Colors.entryError },
  text: { flex: 1 },
  error: { marginTop: 8 },
  button: { marginTop: 32 },
});

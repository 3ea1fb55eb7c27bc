import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BottomButton } from '../../components/buttons/BottomButton';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { LocationDisabledDialog } from '../../components/dialogs/LocationDisabledDialog';
import { WheelPicker } from '../../components/pickers/WheelPicker';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { TurnOnLocationReminder } from '../../components/screen/TurnOnLocationReminder';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text, textKinds } from '../../components/text/Text';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { LocationService } from '../../core/location/LocationService';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useKeptState } from '../../core/navigation/screenMemory';
import { ports } from '../../core/ports';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { LeftToRightView } from '../../platform/views/LeftToRightView';
import type { RecentTimer } from '../types';
import { getRecentTimer } from './recentTimers';
import { cancelTimer, isChanging, runTimer } from './sosTimerService';
import { TimerSearch } from './TimerSearch';

/** Whether the phone tells where it is, also after a visit to its settings. Nothing while nobody has looked. */
const useLocationAllowed = (): boolean | undefined => {
  const [isAllowed, setIsAllowed] = useState<boolean | undefined>(
    devicePermissionManager.isLocationAllowed || undefined,
  );
  useEffect(() => {
    const check = async () => setIsAllowed(await devicePermissionManager.checkLocationAllowed());
    void attempt('SOS TIMER: permissions', () => ports.checkPermissions());
    void attempt('SOS TIMER: location', check);
    appStateManager.addAppStateListener(check);
    return () => appStateManager.removeAppStateListener(check);
  }, []);
  return isAllowed;
};

const countTo = (end: number) =>
  Array.from({ length: end }, (_, value) => ({
    label: String(value).padStart(2, '0'),
    value: String(value),
  }));
const hours = countTo(24);
const minutes = countTo(60);

interface TimerProps {
  value: RecentTimer;
  setHour: (hour: number) => void;
  setMinute: (minute: number) => void;
}

/** A wheel for the hours and one for the minutes, in this order in every language. */
const Timer = ({ value, setHour, setMinute }: TimerProps) => (
  <LeftToRightView style={styles.wheels}>
    <View style={styles.wheel}>
      <WheelPicker
        automationId="SOSTimerHour"
        label={localeStrings.hoursText}
        items={hours}
        value={String(value.hour)}
        onValueChange={(hour) => setHour(Number(hour))}
      />
    </View>
    <Text kind="title" role={undefined}>
      :
    </Text>
    <View style={styles.wheel}>
      <WheelPicker
        automationId="SOSTimerMinute"
        label={localeStrings.minutesText}
        items={minutes}
        value={String(value.minute)}
        onValueChange={(minute) => setMinute(Number(minute))}
      />
    </View>
  </LeftToRightView>
);

interface RecentTimersProps {
  recentTimer: readonly RecentTimer[];
  selectRecentTime: (time: RecentTimer) => void;
}

const RecentTimers = ({ recentTimer, selectRecentTime }: RecentTimersProps) => (
  <View style={styles.recent}>
    <Text kind="label" id="txtRecentTimers" role="heading" style={styles.recentTitle}>
      {localeStrings.inCapitals(localeStrings.recentTimer)}
    </Text>
    {recentTimer.map(({ hour, minute }, index) => (
      <Touchable
        key={index}
        {...testProperties(`btnRecentTimer${index}`, true)}
        role="button"
        style={styles.row}
        onPress={() => selectRecentTime({ hour, minute })}
      >
        <SVGImageAssets.Alarm style={styles.alarm} />
        <Text id={`txtRecentTimer${index}`}>{`${hour} Hour ${minute} Minutes`}</Text>
      </Touchable>
    ))}
  </View>
);

/** The last lengths; they are read again when a timer was started. */
const useRecentTimers = () => {
  const [recentTimer, setRecentTimer] = useState<RecentTimer[]>([]);
  const read = useCallback(
    () => attempt('SOS TIMER: recent ones', async () => setRecentTimer(await getRecentTimer())),
    [],
  );
  useEffect(() => void read(), [read]);
  return [recentTimer, read] as const;
};

const TimerForm = () => {
  const dispatch = useAppDispatch();
  const timer = useAppSelector((state) => state.sosTimerReducer);
  const { isRun } = timer;
  const isPanic = useAppSelector((state) => state.panicAlertsRIReducer.isPanic);
  // Apart, since both wheels may turn at the same time.
  const [hour, setHour] = useKeptState('hour', () => 0);
  const [minute, setMinute] = useKeptState('minute', () => 0);
  const selectRecentTime = (recent: RecentTimer) => {
    setHour(recent.hour);
    setMinute(recent.minute);
  };
  const [recentTimer, readRecentTimers] = useRecentTimers();
  const startOrStop = async () => {
    await dispatch(isRun ? cancelTimer(timer) : runTimer({ hour, minute }));
    await readRecentTimers();
  };
  const [submit, isBusy] = useSingleRun(startOrStop, Time.second);
  // People who have left the screen meanwhile find it so, too.
  const isUnderWay = useAppSelector((state) => isChanging(state, timer.eventTimerId));
  const isWaiting = isBusy || isUnderWay;
  const isEmpty = hour === 0 && minute === 0;
  const isDisabled = isPanic || (!isRun && isEmpty);
  // Help will go to where the phone is at the start.
  useEffect(() => (isRun ? undefined : LocationService.follow()), [isRun]);
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Text id="txtSOSTimerTitle" style={styles.title}>
          {localeStrings.SOSTimerTitle}
        </Text>
        <Timer value={{ hour, minute }} setHour={setHour} setMinute={setMinute} />
        <RecentTimers recentTimer={recentTimer} selectRecentTime={selectRecentTime} />
      </ScrollView>
      {!isRun && <TimerSearch />}
      <BottomButton
        automationId="SOSTimerSubmit"
        text={isRun ? localeStrings.stopTimer : localeStrings.startTimer}
        isDisabled={isDisabled}
        isBusy={isWaiting}
        svgIcon={<SVGImageAssets.BottomDrawer.SOSTimer style={styles.icon} />}
        buttonStyle={[styles.submit, (isDisabled || isWaiting) && styles.resting]}
        textStyle={textKinds.button}
        handlePress={() => void submit()}
      />
    </>
  );
};

/** Without a position nobody would know where to help. */
const LocationNeeded = () => {
  const [isDialogOpen, setIsDialogOpen] = useState(true);
  return (
    <>
      <TurnOnLocationReminder />
      <LocationDisabledDialog isVisible={isDialogOpen} close={() => setIsDialogOpen(false)} />
    </>
  );
};

/** Sets the time after which the service calls for help, unless the person stops it before. */
export const SOSTimerScreen = ({ navigation }: ScreenProps<'SOSTimer'>) => {
  const isRun = useAppSelector((state) => state.sosTimerReducer.isRun);
  const isLocationAllowed = useLocationAllowed();
  return (
    <View style={styles.page}>
      <HeaderLine title={localeStrings.SOSTimer} navigation={navigation} />
      {isLocationAllowed !== false || isRun ? <TimerForm /> : <LocationNeeded />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { padding: 16, gap: 24 },
  title: { textAlign: 'center' },
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  wheel: { width: 110 },
  recent: { borderRadius: 10, backgroundColor: Colors.white },
  recentTitle: { padding: 16 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: Colors.dividerGray,
  },
  alarm: { width: 14, height: 14 },
  submit: { flexDirection: 'row', gap: 10 },
  resting: { opacity: 0.6 },
  icon: { width: 18, height: 18 },
});

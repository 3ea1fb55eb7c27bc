import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { BottomModal } from '../../components/sheets/BottomModal';
import { Colors } from '../../components/styles/Colors';
import { ScreenDimension } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { LocationService } from '../../core/location/LocationService';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { LinearGradient } from '../../platform/views/LinearGradient';
import { cancelCall } from '../panic/senRIResponse';
import { CountdownCircle } from './CountdownCircle';
import { useSOS } from './readSOS';
import { SOSLocationView } from './SOSLocationView';
import { keepLooking } from './sosService';

interface Props {
  isVisible: boolean;
  /** The buttons that call for help. */
  emergencyNumbers: ReactNode;
  /** They call the one number of the organisation, wherever the person is. */
  panicNumber?: boolean;
  /** The seconds until a running timer calls for help by itself. */
  countdown?: number;
  onVizeZiduvComplete?: () => void;
  /** Puts the dialog away; below a timer's warning that stops the timer. */
  onCancel: () => void;
}

/** A position or a number that comes late shows in the open dialog. */
const useSearch = (isVisible: boolean): void => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isVisible) return undefined;
    let isOpen = true;
    const endFollowing = LocationService.follow();
    void attempt('SOS', () => dispatch(keepLooking(() => isOpen)));
    return () => {
      isOpen = false;
      endFollowing();
    };
  }, [dispatch, isVisible]);
};

/** Tells where the person is and whom they can call. */
export const SOSModal = (props: Props) => {
  const { isVisible, emergencyNumbers, panicNumber, countdown, onVizeZiduvComplete, onCancel } = props;
  const { vizeZiduvWillActivateIn, cancel, closeText } = localeStrings;
  const { isCalling, isOpen, wait } = useSOS(panicNumber ? 'panic' : 'sos');
  const dispatch = useAppDispatch();
  useSearch(isVisible);
  const isWarning = countdown !== undefined;
  // CLOSE says nothing to anybody, CANCEL that no help is wanted. A timer's warning has one way out, which stops it.
  const mayClose = !isWarning && (isCalling || isOpen);
  const callOff = () => {
    void dispatch(cancelCall());
    onCancel();
  };
  return (
    <BottomModal
      isVisible={isVisible}
      label={isWarning ? `${vizeZiduvWillActivateIn} ${countdown}` : undefined}
      automationId="SOS"
      weight="sos"
      // A finger that happens to touch the screen mustn't stop the timer.
      backgroundPress={isWarning ? undefined : onCancel}
    >
      <View {...testProperties('conSOSModal', true)} style={styles.card}>
        <LinearGradient colors={gradient} style={styles.header}>
          <Text kind="band" id="txtSOSHeading">
            {localeStrings.drawerMenuItemSosText}
          </Text>
        </LinearGradient>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
          {isWarning && (
            <View style={styles.countdown}>
              <Text kind="strong" id="txtSOSCountDown" style={styles.centred}>
                {vizeZiduvWillActivateIn}
              </Text>
              <CountdownCircle
                seconds={countdown}
                label={vizeZiduvWillActivateIn}
                onComplete={() => onVizeZiduvComplete?.()}
              />
            </View>
          )}
          <SOSLocationView panicNumber={panicNumber} />
          {wait && (
            <Text kind="label" id="txtSOSWait" style={styles.wait}>
              {wait}
            </Text>
          )}
          {emergencyNumbers}
        </ScrollView>
        <View style={styles.footer}>
          {mayClose && isOpen && (
            <Button {...footerButton} automationId="SOSCallOff" text={cancel} handlePress={callOff} />
          )}
          <Button
            {...footerButton}
            automationId="SOSCancel"
            text={mayClose ? localeStrings.inCapitals(closeText) : cancel}
            handlePress={mayClose ? onCancel : callOff}
          />
        </View>
      </View>
    </BottomModal>
  );
};

const gradient = [Colors.fireButtonColor, '#5E001C'] as const;

/** Every button should be in sight while the seconds run. */
const isSmall = ScreenDimension.ScreenHeight < 800;

const styles = StyleSheet.create({
  card: {
    width: '100%',
    flexShrink: 1,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  header: { minHeight: 45, justifyContent: 'center', padding: 8 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: 16, paddingTop: isSmall ? 10 : 16 },
  countdown: {
    flexDirection: isSmall ? 'row' : 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginBottom: isSmall ? 2 : 12,
  },
  centred: { flexShrink: 1, textAlign: 'center' },
  footer: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: isSmall ? 10 : 16,
  },
  cancel: { flex: 1, marginTop: 0 },
  wait: { marginTop: 8 },
});

const footerButton = { look: 'quiet', isInSheet: true, buttonStyle: styles.cancel } as const;

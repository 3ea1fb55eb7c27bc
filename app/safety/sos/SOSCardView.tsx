import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { hideModal, showModal } from '../../components/dialogs/showModal';
import { noOutline } from '../../components/forms/inputBase';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { automationText, testProperties } from '../../components/styles/testProperties';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { LinearGradient } from '../../platform/views/LinearGradient';
import { callNativeDialerRI } from '../panic/callNativeDialerRI';
import { findPanicNumber } from '../panic/findPanicNumber';
import type { SOSCardProps } from '../shared/SOSCard';
import { openingSOS, touchSOS } from '../state/sosReducer';
import { EmergencyNumbers } from './EmergencyNumbers';
import { callForHelp } from './sendSOS';
import { SliderThumb } from './SliderThumb';
import { SOSModal } from './SOSModal';
import { beginCall, loadSOS, prepareSOS, showSOSModal } from './sosService';
import { SwipeSlider } from './SwipeSlider';

/**
 * The position and its numbers are there before anybody swipes, and are renewed on each return to the application.
 * Returns whether the card has gone.
 */
const useLoad = () => {
  const dispatch = useAppDispatch();
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    const load = () => dispatch(loadSOS());
    void load();
    appStateManager.addAppStateListener(load);
    return () => {
      appStateManager.removeAppStateListener(load);
      dispatch(showSOSModal(false));
      isGone.current = true;
    };
  }, [dispatch]);
  return isGone;
};

/** Belongs to no screen: a forced update leads to it, too. */
export const SOSDialog = () => {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector((state) => state.sosReducer.isSOSModalVisible);
  const panicNumber = useAppSelector(findPanicNumber) ?? undefined;
  const call = (number?: string) =>
    dispatch(panicNumber ? callNativeDialerRI(panicNumber) : callForHelp(number));
  return (
    <SOSModal
      isVisible={isVisible}
      panicNumber={!!panicNumber}
      emergencyNumbers={<EmergencyNumbers panicNumber={panicNumber} onPress={call} />}
      onCancel={() => dispatch(showSOSModal(false))}
    />
  );
};

const confirmId = 'confirmSOS';

/** People who can't swipe press the card, and confirm that they meant it. */
const confirmFirst =
  (open: () => void): AppThunk =>
  (dispatch) => {
    const close = () => {
      dispatch(hideModal(confirmId));
      dispatch(touchSOS(false));
    };
    const confirm = () => {
      close();
      open();
    };
    const { sosSliderText, confirmText, cancelText } = localeStrings;
    const listButtons = [
      { text: confirmText, autoText: automationText.confirm, isDefault: true, onPressButton: confirm },
      { text: cancelText, autoText: automationText.cancel, onPressButton: close },
    ];
    dispatch(touchSOS(true));
    dispatch(showModal({ id: confirmId, title: sosSliderText, listButtons, onClose: close }));
  };

/** The way into the SOS: a swipe, so that no pocket calls for help. */
export const SOSCardView = ({ setDraggingAllow = () => undefined }: SOSCardProps) => {
  const dispatch = useAppDispatch();
  const [thumb] = useState(() => new SliderThumb());
  const isOpening = useAppSelector((state) => state.sosReducer.isSOSOpening);
  const isGone = useLoad();
  const open = async () => {
    dispatch(openingSOS());
    await dispatch(prepareSOS());
    if (isGone.current) return;
    dispatch(beginCall());
    dispatch(showSOSModal(true));
    setDraggingAllow(true);
  };
  const touch = (isTouched: boolean) => {
    dispatch(touchSOS(isTouched));
    setDraggingAllow(!isTouched);
  };
  return (
    <Pressable
      {...testProperties('conDashboardSOSCard', true)}
      accessible={false}
      tabIndex={-1}
      style={noOutline}
      onPress={thumb.bounce}
    >
      <LinearGradient colors={gradient} style={styles.card}>
        <SVGImageAssets.SOSCard_LeftCircle style={styles.left} />
        <SVGImageAssets.SOSCard_RightCircle style={styles.right} />
        <SwipeSlider
          thumb={thumb}
          title={localeStrings.sosSliderText}
          isBusy={isOpening}
          onSwipeStart={() => touch(true)}
          onSwipeFail={() => touch(false)}
          onSwipeSuccess={() => void open()}
          onPress={() => dispatch(confirmFirst(() => void open()))}
        />
      </LinearGradient>
    </Pressable>
  );
};

const gradient = ['#414345', '#232526'] as const;
const circle = { position: 'absolute', top: 0 } as const;

const styles = StyleSheet.create({
  card: { minHeight: 90, justifyContent: 'center', overflow: 'hidden', padding: 19, borderRadius: 10 },
  left: { ...circle, left: 0 },
  right: { ...circle, right: 0 },
});

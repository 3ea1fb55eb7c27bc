import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { onPressGoToSettings } from '../../core/location/onPressGoToSettings';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { showLocationSharingDialog } from '../shared/mapReducer';

const visibleMs = 10_000;

interface Props {
  onPress: () => void;
  onClose: () => void;
}

const Banner = ({ onPress, onClose }: Props) => {
  const close = useRef(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close.current(), visibleMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View role="alert" aria-live="polite" style={styles.banner}>
      <Touchable
        {...testProperties('conLocationSharing', true)}
        role="button"
        style={styles.content}
        onPress={onPress}
      >
        <SVGImageAssets.LocaitonSharingPin />
        <View style={styles.texts}>
          <Text kind="badge" color="blackHeaderLabel">
            {localeStrings.locationSharingTitle}
          </Text>
          <Text kind="detail" color="panelDescriptionText">
            {localeStrings.locationSharingMessage}
          </Text>
        </View>
      </Touchable>
      <Touchable
        {...testProperties('btnCloseLocationSharing', { label: localeStrings.closeText })}
        role="button"
        hitSlop={styles.reach}
        onPress={onClose}
      >
        <SVGImageAssets.CloseIcon width={12} height={12} />
      </Touchable>
    </View>
  );
};

/** Asks once in a while for the location at all times; without it alerts for a place may come late. */
export const LocationSharingDialog = () => {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector((state) => state.mapReducer.showLocationDialog);
  if (!isVisible) return null;
  const close = (): void => void dispatch(showLocationSharingDialog(false));
  const openSettings = (): void => {
    close();
    void attempt('MAP: settings', onPressGoToSettings);
  };
  return <Banner onPress={openSettings} onClose={close} />;
};

const styles = {
  ...StyleSheet.create({
    banner: {
      position: 'absolute',
      top: 56,
      start: '4%',
      end: '4%',
      minHeight: 77,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 12,
      borderRadius: 10,
      backgroundColor: 'white',
      boxShadow: '0px 3px 8px rgba(0,0,0,0.3)',
    },
    content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
    texts: { flex: 1, marginHorizontal: 12 },
  }),
  reach: { top: 16, bottom: 16, left: 16, right: 16 },
} as const;

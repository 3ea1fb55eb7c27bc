import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { BottomModal } from '../../components/sheets/BottomModal';
import { ScreenDimension } from '../../components/styles/sizes';
import { hideToolbar, showToolbar } from '../../core/store/appReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { handlerMoreDetails } from '../shared/mapReducer';

/** Everything that is known of the selected event, over the map. */
export const MoreDetailsSheet = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.mapReducer.showMoreDetails);
  useEffect(() => {
    if (!isOpen) return undefined;
    dispatch(hideToolbar());
    return () => void dispatch(showToolbar());
  }, [dispatch, isOpen]);
  const close = () => {
    if (isOpen) dispatch(handlerMoreDetails(false));
  };
  return (
    <BottomModal
      isVisible={isOpen}
      automationId="AlertSource"
      title={localeStrings.alertSource}
      body={
        <ScrollView tabIndex={0} style={styles.body}>
          {children}
        </ScrollView>
      }
      buttons={[
        { label: localeStrings.doneButtonText, look: 'filled', automationId: 'Done', onPress: close },
      ]}
      backgroundPress={close}
    />
  );
};

const styles = StyleSheet.create({ body: { maxHeight: (ScreenDimension.ScreenHeight * 2) / 3 } });

/*
 * Shows the composed text of the selected event in a sheet whose open state lives in the map
 * slice. While `showMoreDetails` is true the toolbar is hidden. The Done button and a press on the
 * background both run `close`, which only clears that flag; the sheet and the toolbar then follow
 * from the new state.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { BottomModal } from '../../../components/sheets/BottomModal';
import { ScreenDimension } from '../../../components/styles/sizes';
import { Text } from '../../../components/text/Text';
import { hideToolbar, showToolbar } from '../../../core/store/appReducer';
import { useAppDispatch, useAppSelector } from '../../../core/store/useAppSelector';
import { localeStrings } from '../../../localization/localeStrings';
import { handlerMoreDetails } from '../../shared/mapReducer';
import type { EventSelection } from '../../types';
import { composeEventText } from './composeEventText';

/** The whole message of an event, over the map. */
export const WeatherDetailsMoreInfo = ({ eventDetails }: { eventDetails: EventSelection }) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.mapReducer.showMoreDetails);
  useEffect(() => {
    if (!isOpen) return undefined;
    dispatch(hideToolbar());
    // Runs when the flag drops and also when the component unmounts while open, so the toolbar
    // isn't left hidden.
    return () => void dispatch(showToolbar());
  }, [dispatch, isOpen]);
  const close = () => {
    // A second press after the flag is cleared dispatches nothing.
    if (isOpen) dispatch(handlerMoreDetails(false));
  };
  return (
    <BottomModal
      isVisible={isOpen}
      automationId="AlertSource"
      title={localeStrings.alertSource}
      body={
        <ScrollView style={styles.text}>
          {composeEventText(eventDetails).map(([name, text]) => (
            <Text key={name} id={`txt${name}`} style={styles.paragraph}>
              {text}
            </Text>
          ))}
        </ScrollView>
      }
      buttons={[
        { label: localeStrings.doneButtonText, look: 'filled', automationId: 'Done', onPress: close },
      ]}
      backgroundPress={close}
    />
  );
};

/**
 * The text scrolls beyond two thirds of the screen: 600 of 900.
 */
const styles = StyleSheet.create({
  text: { maxHeight: (ScreenDimension.ScreenHeight * 2) / 3 },
  paragraph: { marginBottom: 12, lineHeight: 24 },
});

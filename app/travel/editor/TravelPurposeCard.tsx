import { StyleSheet, View } from 'react-native';

import { TextInputWithLabel } from '../../components/forms/TextInputWithLabel';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { Text } from '../../components/text/Text';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { setConfirmationNumber, setTravelPurpose } from '../state/TravelItineraryReducer';
import { dropSolvedProblems } from './checkItinerary';

/** What the trip is for, and its booking reference. */
export const TravelPurposeCard = ({ readonly = false }: { readonly?: boolean }) => {
  const dispatch = useAppDispatch();
  const { travelPurpose, recordLocator } = useAppSelector((state) => state.TravelItineraryReducer);
  return (
    <View style={[styles.card, readonly && styles.low]}>
      {!readonly && (
        <>
          <Text kind="strong" role="heading">
            {localeStrings.travelPurposeHeading}
          </Text>
          <Text kind="detail" style={styles.description}>
            {localeStrings.travelPurposeDescription}
          </Text>
        </>
      )}
      <View style={readonly && styles.row}>
        <View style={readonly && styles.wide}>
          <TextInputWithLabel
            uniqueId="travelPurpose"
            label={localeStrings.travelPurpose}
            readonly={readonly}
            placeHolder={localeStrings.travelPlaceHolder}
            defaultValue={travelPurpose.text}
            errorMessage={travelPurpose.errorMessage}
            onChangeText={(key, value) => dispatch(setTravelPurpose({ key, value }))}
          />
        </View>
        <View style={readonly && styles.narrow}>
          <TextInputWithLabel
            uniqueId="recordLocator"
            label={localeStrings.recordLocator}
            isMandatoryField={!readonly}
            readonly={readonly}
            placeHolder={localeStrings.enterRecordLocator}
            defaultValue={recordLocator.text}
            errorMessage={recordLocator.errorMessage}
            onChangeText={(key, value) => {
              dispatch(setConfirmationNumber({ key, value }));
              dispatch(dropSolvedProblems());
            }}
          />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    marginTop: Margin.Medium,
    marginHorizontal: Margin.Medium,
    padding: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 6px rgba(0,0,0,0.2)',
  },
  /** Over the map both stand side by side, so that the trip's parts have room below them. */
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: Margin.Medium },
  wide: { flex: 2 },
  narrow: { flex: 1 },
  low: { paddingVertical: 0 },
  description: { marginTop: Margin.Tiny, marginBottom: Margin.Small },
});

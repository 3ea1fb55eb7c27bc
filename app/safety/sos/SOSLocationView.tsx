import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { isRough } from '../../core/location/geoLocationReducer';
import { isRecent } from '../../core/location/LocationService';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs } from '../../core/utils/dayjs';
import { getDistanceString } from '../../core/utils/getDistanceString';
import { isolate } from '../../core/utils/isolate';
import { writeNumber } from '../../core/utils/writeNumber';
import { localeStrings } from '../../localization/localeStrings';
import { hideVizeZiduv } from '../state/sosReducer';
import { describePlace, nameOfCountry } from './describePlace';
import { type HelpPlace, isExact } from './helpPlace';
import { type SOS, useSOS } from './readSOS';
import { showSOSModal } from './sosService';

const milesPerKilometre = 0.621371;

/** Names the country whose numbers the dialog offers, and leads to the others. */
const SOSCountrySelector = () => {
  const dispatch = useAppDispatch();
  const { sosSelectedName, locationBySelectedCountry } = useAppSelector((state) => state.sosReducer);
  const name = sosSelectedName ?? nameOfCountry(locationBySelectedCountry ?? {});
  const openPicker = () => {
    dispatch(showSOSModal(false));
    dispatch(hideVizeZiduv());
    navigation.navigate(screenNames.SOSCountryCode);
  };
  return (
    <View {...testProperties('conSOSSelection', true)} style={styles.selector}>
      <Text kind="detail" id="txtSOSSelection" numberOfLines={2} style={styles.selection}>
        {localeStrings.selectedLocationText}
      </Text>
      <Touchable
        {...testProperties('btnSOSSelectLocation', true)}
        role="button"
        style={styles.choice}
        onPress={openPicker}
      >
        <Text
          kind="label"
          id={name ? 'txtSOSSelectedCountry' : 'txtSOSSelectLabel'}
          color="primary"
          numberOfLines={2}
          style={styles.country}
        >
          {name || localeStrings.selectALocationText}
        </Text>
        <SVGImageAssets.Chevron {...testProperties('iconSOSChevron')} />
      </Touchable>
    </View>
  );
};

/** "± 2.5 km", for a position that comes from a radio mast or was allowed only roughly. */
const useRoughness = ({ position }: HelpPlace): string | undefined => {
  const unit = useAppSelector((state) => state.settingsReducer.measurement) ?? Constants.MILES;
  if (!isRough(position)) return undefined;
  const distance = (Number(position.accuracy) / 1000) * (unit === Constants.MILES ? milesPerKilometre : 1);
  return isolate(`± ${getDistanceString(writeNumber(Math.max(Math.round(distance * 10) / 10, 0.1)), unit)}`);
};

/** How far the place can be trusted. */
const Doubts = ({ place }: { place: HelpPlace }) => {
  const roughness = useRoughness(place);
  const age = place.takenAt !== undefined && !isRecent(place.takenAt) && dayjs(place.takenAt).fromNow();
  const doubts = [roughness, age].filter(Boolean).join(' · ');
  return (
    !!doubts && (
      <Text kind="label" id="txtSOSLocationAge">
        {doubts}
      </Text>
    )
  );
};

/** The place, or that nobody knows it. Only where the phone is now has its own numbers: else there is a choice. */
const Place = ({ place, isSOSTaken }: SOS) => {
  // A country that nobody has sent yet stands in the choice below.
  const isKnown = !!place && (place.takenAt !== undefined || isSOSTaken);
  const onlyThis = !!place && !isExact(place) && (
    <Text kind="detail" id="txtSOSOnlyLocation">
      {localeStrings.SOSOnlyLocationText}
    </Text>
  );
  return (
    <>
      {isKnown ? (
        describePlace(place).map(
          (line, index) =>
            !!line && (
              <Text key={index} id={`txtSOSLocationLine${index + 1}`}>
                {line}
              </Text>
            ),
        )
      ) : (
        <Text id="txtSOSLocationUnknown">{localeStrings.unknownLocationText}</Text>
      )}
      {isKnown && onlyThis}
      {!(place?.address && place.isHere) && <SOSCountrySelector />}
      {!isKnown && onlyThis}
    </>
  );
};

/** Where the person is, as the helpers will be told, or have been. */
export const SOSLocationView = ({ panicNumber = false }: { panicNumber?: boolean }) => {
  const sos = useSOS(panicNumber ? 'panic' : 'sos');
  // The panic number is the same everywhere.
  if (panicNumber && !sos.place?.address) return <View style={styles.spacer} />;
  return (
    <View {...testProperties('conSOSLocation', true)} style={styles.location}>
      <View style={styles.heading}>
        <Text kind="label" id="txtSOSLocationHeading">
          {localeStrings.locationText}
        </Text>
        {sos.place && <Doubts place={sos.place} />}
        {sos.isSearching && <Spinner size="small" color={Colors.primary} />}
      </View>
      <Place {...sos} />
    </View>
  );
};

const styles = StyleSheet.create({
  spacer: { height: 16 },
  location: { gap: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.dividerGray,
  },
  selection: { flex: 2, paddingVertical: 12 },
  choice: {
    flex: 3,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
  },
  country: { flexShrink: 1, textAlign: 'right' },
});

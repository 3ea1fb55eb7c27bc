import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { isRecent } from '../../core/location/LocationService';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs } from '../../core/utils/dayjs';
import { formatCoordinates } from '../../core/utils/formatCoordinates';
import { localeStrings } from '../../localization/localeStrings';
import { hideVizeZiduv, type SOSDeviceLocation } from '../state/sosReducer';
import { isSearching, showSOSModal } from './sosService';

/** Names the country whose numbers the dialog offers, and leads to the others. */
const SOSCountrySelector = () => {
  const dispatch = useAppDispatch();
  const { countryCode, country } = useAppSelector(
    (state) => state.sosReducer.locationBySelectedCountry ?? nowhere,
  );
  const name = localeStrings.textFor(`countryCodeName${countryCode?.toUpperCase()}`) ?? country;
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

const nowhere: { countryCode?: string; country?: string } = {};

const join = (...parts: (string | undefined)[]): string => parts.filter(Boolean).join(' ');

/** What the organisation gets, in words that can be read out to it. Far from every street only numbers say where. */
const describePlace = ({ location, position }: SOSDeviceLocation): string[] => {
  const { streetNumber, street, city, state, zipCode, country } = location ?? {};
  const address = [join(streetNumber, street), join(city, state, zipCode)];
  if (address.some(Boolean) || !position) return address;
  return [formatCoordinates(position.latitude, position.longitude), country ?? ''];
};

/** The place, or that nobody knows it. An old one says so, and can be replaced by a country. */
const Place = () => {
  const sos = useAppSelector((state) => state.sosReducer);
  const { location, position, takenAt, locationBySelectedCountry } = sos;
  const isHere = !!position && isRecent(takenAt);
  const lines = describePlace(sos);
  return (
    <>
      {lines.map(
        (line, index) =>
          !!line && (
            <Text key={index} id={`txtSOSLocationLine${index + 1}`}>
              {line}
            </Text>
          ),
      )}
      {!lines.some(Boolean) && <Text id="txtSOSLocationUnknown">{localeStrings.unknownLocationText}</Text>}
      {!!position && !isHere && (
        <Text kind="label" id="txtSOSLocationAge">
          {dayjs(takenAt).fromNow()}
        </Text>
      )}
      {!(location && isHere) && <SOSCountrySelector />}
      {!isHere && (!!position || !!locationBySelectedCountry) && (
        <Text kind="detail" id="txtSOSOnlyLocation">
          {localeStrings.SOSOnlyLocationText}
        </Text>
      )}
    </>
  );
};

/** Where the person is, as whoever comes to help will be told. */
export const SOSLocationView = ({ panicNumber = false }: { panicNumber?: boolean }) => {
  const sos = useAppSelector((state) => state.sosReducer);
  // The panic number is the same everywhere.
  if (panicNumber && !sos.location) return <View style={styles.spacer} />;
  return (
    <View {...testProperties('conSOSLocation', true)} style={styles.location}>
      <View style={styles.heading}>
        <Text kind="label" id="txtSOSLocationHeading">
          {localeStrings.locationText}
        </Text>
        {isSearching(sos) && <Spinner size="small" color={Colors.primary} />}
      </View>
      <Place />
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

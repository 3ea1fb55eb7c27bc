import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LocationDisabledDialog } from '../../components/dialogs/LocationDisabledDialog';
import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { PageHeader } from '../../components/screen/PageHeader';
import { TurnOnLocationReminder } from '../../components/screen/TurnOnLocationReminder';
import { CustomSearchBar } from '../../components/search/CustomSearchBar';
import { Colors } from '../../components/styles/Colors';
import { navigation } from '../../core/navigation/navigation';
import { localeStrings } from '../../localization/localeStrings';
import { Mapbox, type MapPin } from '../../map/shared/Mapbox';
import { world } from '../../map/shared/mapManager';
import { PositionNotFound } from '../../map/shared/PositionNotFound';
import { pinZoom, type PlacePicking } from './usePlacePicking';

interface Props {
  title: string;
  /** One `HeaderButton`. */
  headerItem?: ReactNode;
  picking: PlacePicking;
  pin: MapPin;
  /** Only a place that can be picked anew is looked for. */
  hasSearch: boolean;
  /** Shows that something else is under way. */
  isBusy?: boolean;
  /** The `AddressBox`. */
  children: ReactNode;
}

const PlaceSearchBar = ({ picking }: Pick<Props, 'picking'>) => {
  const openSearch = () => navigation.navigate('SearchLocation');
  return (
    <CustomSearchBar
      automationId="SearchLocationBar"
      placeholder={localeStrings.mapSearchBarPlaceholderText}
      searchText={picking.searchText}
      searchEditable={false}
      showClearButton={false}
      showFilterIcon={false}
      showDivider={false}
      onSearchPress={openSearch}
      onSearchBarPress={openSearch}
      onCurrentLocationPress={() => void picking.focusToCurrentLocation()}
    />
  );
};

/** The zoom here is for picking: the next map needn't start with it. */
const forgetZoom = (): void => undefined;

const PlaceMap = ({ picking, pin }: Pick<Props, 'picking' | 'pin'>) => {
  const { position, isPhoneLost, hasFailed } = picking;
  if (!position && !isPhoneLost)
    return hasFailed ? <LoadFailed goesOn onRetry={picking.start} /> : <Loading />;
  return (
    <Mapbox
      automationId="PickPlace"
      position={position}
      pin={pin}
      {...(position ? { zoomLevel: pinZoom } : world)}
      onZoom={forgetZoom}
      onCamera={picking.keepCamera}
      onLongPress={(point) => void picking.onLongPress(point)}
    >
      {isPhoneLost && (
        <View style={styles.notice}>
          <PositionNotFound hint={localeStrings.placePinText} />
        </View>
      )}
    </Mapbox>
  );
};

const Content = ({ picking, pin, hasSearch, isBusy, children }: Props) => {
  const [isTold, setIsTold] = useState(false);
  const isKnown = picking.isAllowed !== undefined || !!picking.position || picking.isPhoneLost;
  if (isBusy) return <Loading automationId="loadingScreen" />;
  if (!isKnown) return <Loading />;
  if (picking.isAllowed === false)
    return (
      <>
        <TurnOnLocationReminder />
        <LocationDisabledDialog isVisible={!isTold} close={() => setIsTold(true)} />
      </>
    );
  return (
    <>
      {hasSearch && <PlaceSearchBar picking={picking} />}
      <PlaceMap picking={picking} pin={pin} />
      {children}
    </>
  );
};

/** A place on a map, with its address below it. Closing it leads home. */
export const MapSearchScreen = (props: Props) => (
  <View style={styles.page}>
    <PageHeader
      title={props.title}
      titleId="HeaderTitle"
      endItem={props.headerItem}
      onClose={() => navigation.navigate('Dashboard')}
    />
    <Content {...props} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  notice: { position: 'absolute', top: 16, start: 16, end: 16, pointerEvents: 'none' },
});

import { View } from 'react-native';

import { BackButton, SettingsIcon } from '../../components/buttons/BackButton';
import { navigation } from '../../core/navigation/navigation';
import { mapboxStyles } from './mapboxStyles';

/** The way from the map: back, or from the home screen to the settings. */
export const MapExit = ({ isDashboardScreen }: { isDashboardScreen?: boolean }) => (
  <View style={mapboxStyles.leftButtonsContainer}>
    {isDashboardScreen ? (
      <SettingsIcon style={mapboxStyles.button} />
    ) : (
      <BackButton lightArrow automationId="Map" style={mapboxStyles.button} onPress={navigation.goBack} />
    )}
  </View>
);

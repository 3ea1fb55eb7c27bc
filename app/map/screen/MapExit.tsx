import { BackButton, SettingsIcon } from '../../components/buttons/BackButton';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { navigation } from '../../core/navigation/navigation';
import { mapboxStyles } from './mapboxStyles';
import { OverMap } from './OverMap';

interface Props {
  panel: PanelMotion;
  isDashboardScreen?: boolean;
}

/** The way from the map: back, or from the home screen to the settings. */
export const MapExit = ({ panel, isDashboardScreen }: Props) => (
  <OverMap panel={panel} style={mapboxStyles.leftButtonsContainer}>
    {isDashboardScreen ? (
      <SettingsIcon style={mapboxStyles.button} />
    ) : (
      <BackButton lightArrow automationId="Map" style={mapboxStyles.button} onPress={navigation.goBack} />
    )}
  </OverMap>
);

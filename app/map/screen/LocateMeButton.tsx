import { Touchable } from '../../components/buttons/Touchable';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { mapboxStyles, mapButtonReach } from './mapboxStyles';

interface Props {
  onPress?: () => void;
  disabled?: boolean;
}

/** Brings the person back into the middle of the map. */
export const LocateMeButton = ({ onPress, disabled }: Props) => (
  <Touchable
    {...testProperties('btnLocalMe', { label: localeStrings.viewLocationHeaderTitle })}
    role="button"
    disabled={disabled}
    hitSlop={mapButtonReach}
    style={[mapboxStyles.button, disabled && mapboxStyles.disabled]}
    onPress={onPress}
  >
    <SVGImageAssets.MapboxLocateMeIcon />
  </Touchable>
);

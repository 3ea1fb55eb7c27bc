/*
 * Shows a button that calls the support number held in the store. The number is read through a
 * selector, so the line appears or goes away as the store changes. A press hands the number to
 * ports, which keeps the calling itself out of this component.
 */
import { Pressable, Text } from 'react-native';

import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { ports } from '../../ports';
import { featureManager } from '../../store/featureManager';
import { useAppSelector } from '../../store/useAppSelector';
import { drawerStyles } from './drawerStyles';

/** The travellers' line to their assistance, where their organisation has one. */
export const DrawerSupportLine = () => {
  const supportNumber = useAppSelector((state) => state.vynReducer.supportNumber);
  // Both conditions must hold; an empty number counts as none and leaves no gap in the menu.
  if (!featureManager.IsVynApp || !supportNumber) return null;
  return (
    <Pressable
      accessibilityRole="button"
      style={drawerStyles.support}
      onPress={() => ports.callSupport(supportNumber)}
    >
      <SVGImageAssets.PhoneCallIcon style={{ width: 16, height: 16 }} />
      <Text style={drawerStyles.supportText}>{localeStrings.callSupport}</Text>
    </Pressable>
  );
};

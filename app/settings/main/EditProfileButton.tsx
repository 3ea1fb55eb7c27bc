import { TouchableOpacity } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { featureManager } from '../../core/store/featureManager';
import { settingsStyles } from '../kit/settingsStyles';

const reach = { top: 3, bottom: 3, left: 2, right: 2 };

/** Travellers keep their contact profile up to date themselves. */
export const EditProfileButton = () =>
  featureManager.IsVynApp && screenRegistry.find(screenNames.EditProfile) ? (
    <TouchableOpacity
      {...testProperties('btnEditProfileButton', true)}
      role="button"
      hitSlop={reach}
      style={settingsStyles.userDetailsStyles.editButton}
      onPress={() => navigation.navigate(screenNames.EditProfile)}
    >
      <SVGImageAssets.SmallEditIcon {...testProperties('iconEditProfileButton')} />
    </TouchableOpacity>
  ) : null;

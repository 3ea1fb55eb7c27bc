import { Text, TouchableOpacity, View } from 'react-native';

import type { UserDetails } from '../../auth/types';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import { settingsStyles } from '../kit/settingsStyles';

const reach = { top: 3, bottom: 3, left: 2, right: 2 };

/** Travellers keep their contact profile up to date themselves. */
const EditProfileButton = () =>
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

const longestName = 23;

const initial = (name: string): string => `${Array.from(name)[0]}.`;

/** Both names on the card; of two that don't fit, the long one shrinks to its first letter. */
export const fullName = ({ firstName, lastName }: Pick<UserDetails, 'firstName' | 'lastName'>): string => {
  if (!firstName || !lastName) return firstName || lastName || '';
  if (firstName.length > longestName) return `${initial(firstName)} ${lastName}`;
  if (lastName.length > longestName) return `${firstName} ${initial(lastName)}`;
  return `${firstName} ${lastName}`;
};

const styles = settingsStyles.userDetailsStyles;

export const UserDetailsCard = ({ userDetails }: { userDetails: Partial<UserDetails> }) => (
  <View style={styles.card}>
    <Text style={styles.title}>{localeStrings.settingsText}</Text>
    <View style={styles.nameRow}>
      <Text
        {...testProperties('txtUserFullName')}
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.9}
        style={styles.name}
      >
        {fullName(userDetails)}
      </Text>
      <EditProfileButton />
    </View>
    {/* Profiles don't carry them so far. */}
    <Text {...testProperties('txtUserEmail')} />
    <Text {...testProperties('txtUserPhone')} />
  </View>
);

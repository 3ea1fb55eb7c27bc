import { Text, View } from 'react-native';

import type { UserDetails } from '../../auth/types';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { settingsStyles } from '../kit/settingsStyles';
import { EditProfileButton } from './EditProfileButton';
import { fullName } from './fullName';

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

import { StyleSheet, View } from 'react-native';

import type { UserDetails } from '../../auth/types';
import { Touchable } from '../../components/buttons/Touchable';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import { cardLook } from '../kit/CardContainer';

const reach = { top: 3, bottom: 3, left: 2, right: 2 };

/** Travellers keep their contact profile up to date themselves. */
const EditProfileButton = () =>
  featureManager.IsVynApp && screenRegistry.find(screenNames.EditProfile) ? (
    <Touchable
      {...testProperties('btnEditProfileButton', { isGroup: true, label: localeStrings.profile })}
      role="button"
      hitSlop={reach}
      style={styles.editButton}
      onPress={() => navigation.navigate(screenNames.EditProfile)}
    >
      <SVGImageAssets.SmallEditIcon {...testProperties('iconEditProfileButton')} />
    </Touchable>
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

export const UserDetailsCard = ({ userDetails }: { userDetails: Partial<UserDetails> }) => (
  <>
    <View style={[cardLook, styles.card]}>
      <Text kind="title" style={styles.title}>
        {localeStrings.settingsText}
      </Text>
      <View style={styles.nameRow}>
        <Text
          id="txtUserFullName"
          color="labelBlackRegular"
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
      <Text id="txtUserEmail" />
      <Text id="txtUserPhone" />
    </View>
    <SVGImageAssets.SettingsImage {...testProperties('imgSettingsImage')} style={[styles.picture, picture]} />
  </>
);

const picture = { width: 108, height: 81 };

const styles = StyleSheet.create({
  card: {
    minHeight: 112,
    justifyContent: 'center',
    marginTop: Margin.Medium,
    paddingVertical: Padding.Medium,
    paddingStart: Padding.Large,
    paddingEnd: picture.width + Padding.Regular,
  },
  title: { marginBottom: Margin.Tiny },
  nameRow: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  editButton: { marginStart: Margin.Small },
  picture: { position: 'absolute', top: 32, end: Margin.XXLarge, pointerEvents: 'none' },
});

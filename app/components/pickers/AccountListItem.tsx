import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { testProperties } from '../styles/testProperties';
import { selectAccountStyle } from './selectAccountStyle';

interface Profile {
  firstName?: string | null;
  lastName?: string | null;
  organization?: string | null;
  environment?: string | null;
}

interface Props {
  item: { profile: Profile };
  index: number;
  /** `radioButtonStyles`: the mark tells whether the row is chosen. */
  radioStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  onSelect: () => void;
}

const divisionOf = ({ organization, environment }: Profile): string => {
  const isKnown = !!environment && environment !== 'undefined';
  return isKnown ? `${organization ?? ''} (${environment})` : (organization ?? '');
};

export const AccountListItem = ({ item, index, radioStyle, itemStyle, onSelect }: Props) => {
  const { profile } = item;
  return (
    <TouchableOpacity
      {...testProperties(`btnAccount${index}`, true)}
      role="button"
      onPress={() => onSelect()}
    >
      <View style={[selectAccountStyle.itemContainer, itemStyle]}>
        <View style={[radioStyle, selectAccountStyle.radioButtonStyle]} />
        <View style={selectAccountStyle.itemInnerViewStyle}>
          <Text {...testProperties(`txtName${index}`)} style={selectAccountStyle.itemNameStyle}>
            {[profile.firstName, profile.lastName].filter(Boolean).join(' ')}
          </Text>
          <Text {...testProperties(`txtDivision${index}`)} style={selectAccountStyle.itemRoleStyle}>
            {divisionOf(profile)}
          </Text>
        </View>
      </View>
    </TouchableOpacity>
  );
};

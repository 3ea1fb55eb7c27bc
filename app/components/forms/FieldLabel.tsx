import { Text, View } from 'react-native';

import { genLabelStyle } from './genLabelStyle';

interface Props {
  label?: string;
  isMandatory?: boolean;
}

export const FieldLabel = ({ label = '', isMandatory = false }: Props) => (
  <View style={genLabelStyle.labelView}>
    <Text style={genLabelStyle.labelText}>{isMandatory ? `${label} *` : label}</Text>
  </View>
);

/*
 * Tells in two centred texts, a title and a description, that a search had no result. It draws no
 * picture and keeps no state; a caller may replace either text on its own.
 */
import { StyleSheet, Text, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { FontSize } from '../styles/FontSize';
import { Padding } from '../styles/Padding';
import { RTLFontFamily } from '../styles/RTLFontFamily';
import { testProperties } from '../styles/testProperties';

interface Props {
  title?: string;
  description?: string;
}

const styles = StyleSheet.create({
  title: {
    color: Colors.primary,
    fontFamily: RTLFontFamily.Regular,
    fontSize: FontSize.XXLarge,
    textAlign: 'center',
  },
  description: {
    color: Colors.blackBoldText,
    fontFamily: RTLFontFamily.Regular,
    fontSize: FontSize.Medium,
    textAlign: 'center',
    paddingHorizontal: Padding.Large,
  },
});

/** A search that found nothing. */
export const NoResultFound = (props: Props) => {
  // The standard texts stand in for undefined only, so an empty string leaves its line blank.
  // Being read on each render and not once on import, they follow whatever `localeStrings` holds
  // at that time.
  const { title = localeStrings.noResultTitleText, description = localeStrings.noResultDescriptionText } =
    props;
  return (
    <View style={commonLayoutStyle.parentContainer}>
      <Text {...testProperties('NoResultsTitle')} style={styles.title}>
        {title}
      </Text>
      <Text {...testProperties('NoResultsDescription')} style={styles.description}>
        {description}
      </Text>
    </View>
  );
};

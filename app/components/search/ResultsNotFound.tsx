import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Colors } from '../styles/Colors';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';

interface Props {
  automationId?: string;
  style?: StyleProp<ViewStyle>;
  title?: string;
  description?: string;
}

/** An empty list of results with its picture. */
export const ResultsNotFound = ({ automationId = '', style, title, description }: Props) => (
  <View style={[commonLayoutStyle.parentContainer, style]}>
    <SVGImageAssets.NoResultsFound {...testProperties(`img${automationId}NoResultsFound`)} />
    <Text
      {...testProperties(`txt${automationId}NoResultsFoundTitle`)}
      style={commonLayoutStyle.noResultsTitleStyle}
    >
      {title}
    </Text>
    <Text
      {...testProperties(`txt${automationId}NoResultsFoundDescription`)}
      style={commonLayoutStyle.noResultsDescriptionStyle}
    >
      {description}
    </Text>
  </View>
);

interface NoResultFoundProps {
  title?: string;
  description?: string;
}

const styles = StyleSheet.create({
  title: {
    color: Colors.primary,
    ...face.regular,
    fontSize: FontSize.XXLarge,
    textAlign: 'center',
  },
  description: {
    color: Colors.blackBoldText,
    ...face.regular,
    fontSize: FontSize.Medium,
    textAlign: 'center',
    paddingHorizontal: Padding.Large,
  },
});

/** A search that found nothing. */
export const NoResultFound = (props: NoResultFoundProps) => {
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

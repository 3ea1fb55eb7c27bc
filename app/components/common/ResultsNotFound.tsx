/*
 * Draws a fixed picture, a title and a description where a list of results would stand.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';

import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';

interface Props {
  /**
   * Goes into the middle of the test ids: "Event" gives `imgEventNoResultsFound`. Two of these on
   * one screen need different ones.
   */
  automationId?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Has no standard text, nor has the description; without them both lines stay blank.
   */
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

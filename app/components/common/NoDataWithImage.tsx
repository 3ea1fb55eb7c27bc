/*
 * Draws the given picture and a line of text in place of a list without entries.
 */
import { StyleSheet, Text, View } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { commonLayoutStyle } from '../styles/commonLayoutStyle';
import type { Drawing } from '../styles/drawing';
import { sharedStyle } from '../styles/sharedStyle';
import { testProperties } from '../styles/testProperties';

interface Props {
  image: Drawing;
  text?: string;
}

/**
 * Padding below takes room from the bottom only, so centred content rises by half of it: 150 lifts
 * it by 75.
 */
const styles = StyleSheet.create({ lifted: { paddingBottom: 150 } });

/** An empty list: a picture above a line of text, a little above the middle. */
export const NoDataWithImage = ({ image: Image, text = localeStrings.noDataText }: Props) => (
  <View style={[commonLayoutStyle.parentContainer, styles.lifted]}>
    <Image {...testProperties('imgNoData')} />
    <Text {...testProperties('txtNoDataWithImage')} style={sharedStyle.emptyStateText}>
      {text}
    </Text>
  </View>
);

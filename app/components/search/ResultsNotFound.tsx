import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { localeStrings } from '../../localization/localeStrings';
import { EmptyView } from '../screen/EmptyView';
import { Padding } from '../styles/sizes';
import { SVGImageAssets } from '../styles/SVGImageAssets';
import { Text } from '../text/Text';

interface Props {
  automationId?: string;
  style?: StyleProp<ViewStyle>;
  title?: string;
  description?: string;
}

/** An empty list of results with its picture. */
export const ResultsNotFound = ({ automationId = '', style, title, description }: Props) => (
  <EmptyView
    automationId={`${automationId}NoResultsFound`}
    picture={SVGImageAssets.NoResultsFound}
    title={title}
    text={description}
    style={style}
  />
);

interface NoResultFoundProps {
  title?: string;
  description?: string;
}

/** A search that found nothing. */
export const NoResultFound = (props: NoResultFoundProps) => {
  const { title = localeStrings.noResultTitleText, description = localeStrings.noResultDescriptionText } =
    props;
  return (
    <View style={styles.page}>
      <Text kind="display" id="NoResultsTitle" style={styles.centred}>
        {title}
      </Text>
      <Text id="NoResultsDescription" color="labelBlackRegular" style={[styles.centred, styles.description]}>
        {description}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  description: { marginTop: 12, paddingHorizontal: Padding.Large },
});

import { StyleSheet } from 'react-native';

import { Text } from '../../components/text/Text';
import type { EventSelection } from '../types';
import { composeEventText } from './composeEventText';
import { MoreDetailsSheet } from './MoreDetailsSheet';

/** The whole message of an event, over the map. */
export const WeatherDetailsMoreInfo = ({ eventDetails }: { eventDetails: EventSelection }) => (
  <MoreDetailsSheet>
    {composeEventText(eventDetails).map(([name, text]) => (
      <Text key={name} id={`txt${name}`} style={styles.paragraph}>
        {text}
      </Text>
    ))}
  </MoreDetailsSheet>
);

const styles = StyleSheet.create({ paragraph: { marginBottom: 12, lineHeight: 24 } });

import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { LocalPicture } from '../../platform/views/LocalPicture';
import { EventCardIcons } from '../markers/EventCardIcons';
import { EventIcons, EventIconsNew } from '../markers/eventIconTables';
import { SeverityColors } from '../markers/SeverityColors';

interface Props {
  severity?: string;
  /** The phenomena code; the category of a risk-intelligence event. */
  phenomena?: string;
  isRIEvent?: boolean;
  automationId?: string;
  style?: StyleProp<ViewStyle>;
}

const isEmergency = (severity = ''): boolean => severity.toLowerCase() === 'emergency';

const findIcon = ({ severity, phenomena = 'TWX', isRIEvent }: Props): string => {
  const entry = isRIEvent ? EventIcons.find(({ name }) => name === phenomena) : EventIconsNew[phenomena];
  // A community's event is of no kind that the tables know.
  return entry?.path ?? (isEmergency(severity) ? 'GenericAlert' : 'GenericNotice');
};

/** What has happened, in the colour of its severity. */
export const EventImageIcon = memo(function EventImageIcon({ automationId, style, ...event }: Props) {
  const { severity = 'moderate' } = event;
  const picture = EventCardIcons[findIcon({ ...event, severity })];
  return (
    <View
      aria-hidden
      style={[styles.square, { backgroundColor: SeverityColors[severity] ?? SeverityColors.unrated }, style]}
    >
      {picture && (
        <LocalPicture
          {...(automationId ? testProperties(automationId, true) : ids)}
          source={picture}
          style={styles.icon}
        />
      )}
      {isEmergency(severity) && EventCardIcons.Warning && (
        <LocalPicture {...ids} source={EventCardIcons.Warning} style={styles.badge} />
      )}
    </View>
  );
});

const ids = testProperties('imgEventIcons', true);

const styles = StyleSheet.create({
  square: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: 12,
    borderRadius: 3,
  },
  icon: { width: '80%', height: '80%' },
  badge: { position: 'absolute', top: -10, end: -5, width: 16, height: 16 },
});

import { StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { convertUnixTimestamp, formatTimeWithYear, type ServiceTime } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { isOver } from '../shared/feedEventLists';
import type { EventSelection } from '../types';

const showTime = (word: string, time?: ServiceTime): string =>
  time ? `${word} ${formatTimeWithYear(convertUnixTimestamp(time))}` : '';

const showEnd = (time?: ServiceTime): string =>
  isOver({ expireTimeLocal: time }) ? localeStrings.eventEndedText : showTime(localeStrings.expires, time);

interface Props {
  event: EventSelection;
  /** The automation ids of the band and its two dates. */
  ids: readonly [band: string, issued: string, expires: string];
}

/** Since when and until when. */
export const EventDates = ({
  event: { issueTimeLocal, expireTimeLocal },
  ids: [band, issued, expires],
}: Props) => {
  if (!issueTimeLocal && !expireTimeLocal) return null;
  return (
    <View {...testProperties(band, true)} style={styles.dates}>
      <Text kind="badge" id={issued} color="white">
        {showTime(localeStrings.issued, issueTimeLocal)}
      </Text>
      <Text kind="badge" id={expires} color="white">
        {showEnd(expireTimeLocal)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  dates: {
    minHeight: 35,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    marginTop: 10,
    paddingVertical: 7,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: Colors.primary,
  },
});

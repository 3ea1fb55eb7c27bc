import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { useAppDispatch } from '../../core/store/useAppSelector';
import {
  convertUnixTimestamp,
  formatTimeStampForEventFeed,
  type ServiceTime,
} from '../../core/utils/dateTimeUtils';
import { handlerMoreDetails } from '../shared/mapReducer';

interface Props {
  since?: ServiceTime;
  /** The words on the way to everything that is known; without them there is no more. */
  moreText?: string;
  /** The text of the event. */
  children: ReactNode;
}

/** How long ago the event was told, its text, and the way to the rest. */
export const EventStory = ({ since, moreText, children }: Props) => {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.item}>
      <View style={styles.rail}>
        <View style={styles.bullet} />
        <View style={styles.rule} />
      </View>
      <View style={styles.content}>
        {!!since && (
          <Text kind="badge" id="timeAgo">
            {formatTimeStampForEventFeed(convertUnixTimestamp(since))}
          </Text>
        )}
        {children}
        {!!moreText && (
          <Touchable
            {...testProperties('btnSeeSource', true)}
            role="button"
            hitSlop={8}
            style={styles.link}
            onPress={() => dispatch(handlerMoreDetails(true))}
          >
            <Text kind="label" id="seeSource" color="primary">
              {moreText}
            </Text>
            <SVGImageAssets.Chevron {...testProperties('imgEventFeedChevron')} />
          </Touchable>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  item: { flexDirection: 'row', marginTop: 8 },
  rail: { width: 16 },
  bullet: { width: 9, height: 9, marginTop: 4, borderRadius: 5, backgroundColor: Colors.eventBullet },
  rule: { flex: 1, width: 1, marginStart: 4, backgroundColor: Colors.eventBullet },
  content: { flex: 1, minWidth: 0 },
  /** A focused one has its ring around the words. */
  link: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    marginStart: -6,
    paddingHorizontal: 6,
  },
});

import { StyleSheet, Text, View } from 'react-native';

import { describeEvent } from './describeEvent';
import { eventAdded } from './phoneEvents';
import { useBriefly } from './useBriefly';

const shownMs = 3000;

/** Says what the phone has just done; touches go through it. */
export const EventNote = () => {
  const [event] = useBriefly(eventAdded.listen, shownMs);
  if (!event) return null;
  return (
    <View pointerEvents="none" style={styles.place}>
      <Text numberOfLines={2} style={styles.note}>
        {describeEvent(event)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 24, right: 24, bottom: 96, alignItems: 'center' },
  note: {
    backgroundColor: 'rgba(32,33,36,0.9)',
    borderRadius: 18,
    color: '#FFFFFF',
    fontSize: 13,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
});

import { StyleSheet, Text, View } from 'react-native';

import { describeEvent } from './describeEvent';
import { NotificationCard } from './NotificationCard';
import type { PhoneEvent } from './phoneEvents';
import { PlaceChoice } from './PlaceChoice';
import { usePhoneLog } from './usePhoneLog';

const addressOf = ({ kind, detail, data }: PhoneEvent): string | undefined => {
  if (kind === 'link') return detail;
  return typeof data?.address === 'string' ? data.address : undefined;
};

const Line = ({ event }: { event: PhoneEvent }) => {
  const href = addressOf(event);
  const link = href ? { href, hrefAttrs: { target: 'blank' } } : {};
  return (
    <Text {...link} style={[styles.line, href !== undefined && styles.link]}>
      {describeEvent(event)}
    </Text>
  );
};

/** Where the phone is, its tray, and below it what the phone did that a browser can't do. */
export const LogList = ({ onTap }: { onTap(index: number): void }) => {
  const { notifications, events } = usePhoneLog();
  return (
    <View style={styles.list}>
      <PlaceChoice />
      <Text style={styles.heading}>Notifications</Text>
      {notifications.length === 0 && <Text style={styles.line}>None</Text>}
      {notifications.map((notification, index) => (
        <NotificationCard
          key={notification.handle}
          testID={`phoneNotification${index}`}
          notification={notification}
          onPress={() => onTap(index)}
        />
      ))}
      <Text style={styles.heading}>What the phone did</Text>
      {events.length === 0 && <Text style={styles.line}>Nothing yet</Text>}
      {events.map((event, index) => (
        <Line key={index} event={event} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 10 },
  heading: { fontSize: 15, fontWeight: '600', color: '#202124', marginTop: 8 },
  line: { fontSize: 14, color: '#3C4043' },
  link: { color: '#1A57B5', textDecorationLine: 'underline' },
});

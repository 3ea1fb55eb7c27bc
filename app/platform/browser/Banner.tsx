import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { NotificationCard } from './NotificationCard';
import { notificationPosted, readTray, tapInTray, trayChanged } from './tray';
import { useBriefly } from './useBriefly';

/** Long enough for a person who comes back from another tab. */
const shownMs = 8000;

/** The notification that has just come, over the top of the screen. */
export const Banner = () => {
  const [notification, clear] = useBriefly(notificationPosted.listen, shownMs);
  useEffect(
    () =>
      trayChanged.listen(() => {
        if (!readTray().some(({ handle }) => handle === notification?.handle)) clear();
      }),
    [notification, clear],
  );
  if (!notification) return null;
  return (
    <NotificationCard
      testID="phoneBanner"
      notification={notification}
      onPress={() => tapInTray(notification.handle)}
      style={styles.banner}
    />
  );
};

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 8, left: 8, right: 8, boxShadow: '0 2px 12px rgba(0,0,0,0.35)' },
});

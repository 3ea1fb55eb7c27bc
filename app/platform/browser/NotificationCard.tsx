/*
 * Draws one tray notification as a pressable card that holds no state and leaves the press to its
 * caller.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, StyleSheet, Text } from 'react-native';

import { hostBrand } from './hostBrand';
import type { TrayNotification } from './tray';

interface Props {
  testID: string;
  notification: TrayNotification;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Only a null or undefined title gives way to the brand's name; an empty one stays empty. `style`
 * comes after the card's own, so the caller's values win.
 */
export const NotificationCard = ({ testID, notification, onPress, style }: Props) => (
  <Pressable
    testID={testID}
    role="button"
    pointerEvents="auto"
    onPress={onPress}
    style={[styles.card, style]}
  >
    <Text style={styles.title}>{notification.title ?? hostBrand.name}</Text>
    <Text numberOfLines={4} style={styles.message}>
      {notification.message}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { backgroundColor: '#F4F5F7', borderRadius: 16, padding: 14, gap: 4 },
  title: { fontSize: 13, fontWeight: '600', color: '#3C4043' },
  message: { fontSize: 14, color: '#202124' },
});

import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { LogList } from './LogList';
import { readTray, tapInTray } from './tray';
import { usePhoneLog } from './usePhoneLog';

/** Opens from a handle on the upper edge, which is there only when there is something to see. */
export const Drawer = () => {
  const [isOpen, setOpen] = useState(false);
  const { notifications, events } = usePhoneLog();
  const close = (): void => setOpen(false);
  const tap = (index: number): void => {
    close();
    const notification = readTray()[index];
    if (notification) tapInTray(notification.handle);
  };
  if (!isOpen) {
    if (notifications.length + events.length === 0) return null;
    return (
      <Pressable
        testID="phoneTrayHandle"
        aria-label="Notifications"
        pointerEvents="auto"
        onPress={() => setOpen(true)}
        style={styles.handle}
      >
        <View style={styles.grip} />
      </Pressable>
    );
  }
  return (
    <Pressable testID="phoneTray" pointerEvents="auto" onPress={close} style={styles.shade}>
      <ScrollView style={styles.sheet} contentContainerStyle={styles.content}>
        <LogList onTap={tap} />
      </ScrollView>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    left: '50%',
    width: 72,
    marginLeft: -36,
    height: 12,
  },
  grip: {
    width: 44,
    height: 5,
    marginTop: 3,
    borderRadius: 3,
    backgroundColor: 'rgba(60,64,67,0.6)',
    alignSelf: 'center',
  },
  shade: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0,0,0,0.4)' },
  sheet: {
    maxHeight: '80%',
    flexGrow: 0,
    backgroundColor: '#FFFFFF',
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
  },
  content: { padding: 20 },
});

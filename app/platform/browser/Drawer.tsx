import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';

import { LogList } from './LogList';
import { readTray, tapInTray } from './tray';
import { usePhoneLog } from './usePhoneLog';

const nameTray = (waiting: number): string => {
  if (waiting === 0) return 'The phone';
  return waiting === 1 ? '1 notification' : `${waiting} notifications`;
};

/** Opens from a handle on the upper edge. */
export const Drawer = () => {
  const [isOpen, setOpen] = useState(false);
  const { notifications } = usePhoneLog();
  const close = (): void => setOpen(false);
  const tap = (index: number): void => {
    close();
    const notification = readTray()[index];
    if (notification) tapInTray(notification.handle);
  };
  if (!isOpen) {
    return (
      <Pressable
        testID="phoneTrayHandle"
        tabIndex={-1}
        role="button"
        pointerEvents="auto"
        onPress={() => setOpen(true)}
        style={styles.handle}
      >
        <Text style={styles.name}>{nameTray(notifications.length)}</Text>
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
    // Clear of the titles, which stand in the middle.
    top: 0,
    end: 12,
    paddingHorizontal: 10,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: 'rgba(60,64,67,0.85)',
  },
  name: { fontSize: 11, lineHeight: 14, color: '#FFFFFF' },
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

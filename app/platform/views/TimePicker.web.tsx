import { type CSSProperties, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { fonts } from './fonts';
import type { TimePicker as PlatformTimePicker } from './TimePicker.types';

const blue = '#3777BC';
/** The application's own face. */
const face = fonts.family('Lato-Regular');

const two = (part: number): string => String(part).padStart(2, '0');
const toText = (moment: Date): string => `${two(moment.getHours())}:${two(moment.getMinutes())}`;

const atTime = (day: Date, time: string): Date => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate(), hours, minutes);
};

const DialogButton = ({ label, onPress }: { label: string; onPress?: () => void }) => (
  <Pressable role="button" disabled={!onPress} style={styles.button} onPress={onPress}>
    <Text style={[styles.buttonText, !onPress && styles.disabled]}>{label}</Text>
  </Pressable>
);

/** The clock of the simulated phone: a dialog like Android's, around the browser's own time field. */
export const TimePicker: PlatformTimePicker = ({ testID, value, onSelect, onCancel }) => {
  const [time, setTime] = useState(() => toText(value));
  const input = useRef<HTMLInputElement>(null);
  const startTyping = () => input.current?.focus();
  return (
    <Modal transparent animationType="fade" onShow={startTyping} onRequestClose={onCancel}>
      <Pressable accessible={false} tabIndex={-1} style={styles.ground} onPress={onCancel} />
      <View style={styles.centre}>
        <View style={styles.card}>
          <input
            data-testid={testID}
            ref={input}
            aria-label="Time"
            type="time"
            value={time}
            style={field}
            onChange={(event) => setTime(event.target.value)}
          />
          <View style={styles.buttons}>
            <DialogButton label="CANCEL" onPress={onCancel} />
            <DialogButton label="OK" onPress={time ? () => onSelect(atTime(value, time)) : undefined} />
          </View>
        </View>
      </View>
    </Modal>
  );
};

const field: CSSProperties = {
  padding: '24px 16px',
  border: 'none',
  outline: 'none',
  color: 'white',
  colorScheme: 'dark',
  backgroundColor: blue,
  fontFamily: face,
  fontSize: 44,
  textAlign: 'center',
};

const styles = StyleSheet.create({
  ground: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0,0,0,0.5)',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  card: { width: 300, overflow: 'hidden', borderRadius: 4, backgroundColor: 'white' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', padding: 8 },
  button: { minWidth: 64, alignItems: 'center', padding: 10 },
  buttonText: { color: blue, fontFamily: face, fontSize: 14, fontWeight: '700', letterSpacing: 1 },
  disabled: { opacity: 0.4 },
});

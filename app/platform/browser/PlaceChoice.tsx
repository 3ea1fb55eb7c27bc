/*
 * Offers the cities as a select whose value lives in the phone's settings, not in the component. A
 * choice is written there, and the subscription brings it back as the new value.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { changeSettings, listenToSettings, readSettings } from './phoneSettings';
import { canChoosePlace, cities, type City } from './places';

/**
 * No city reads as the empty value of the first option. Choosing that option stores `undefined`
 * again, so both directions agree.
 */
const readCity = () => readSettings().city ?? '';

/** Where the phone is. */
export const PlaceChoice = () => {
  // The hook stands before the early return, since React needs the same hooks in each render.
  const city = useSyncExternalStore(listenToSettings, readCity);
  if (!canChoosePlace) return null;
  return (
    <View style={styles.choice}>
      <Text style={styles.heading}>Where the phone is</Text>
      <select
        aria-label="Where the phone is"
        value={city}
        // In a narrow window a press beside it closes the sheet on which it stands.
        onClick={(event) => event.stopPropagation()}
        onChange={({ target }) => changeSettings({ city: (target.value || undefined) as City | undefined })}
        style={{ fontSize: 14, padding: 6 }}
      >
        <option value="">Where this browser is</option>
        {Object.keys(cities).map((name) => (
          <option key={name}>{name}</option>
        ))}
      </select>
      <Text style={styles.note}>
        In the cities of this list something always happens. The browser must allow the location: see beside
        the address.
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  choice: { gap: 6, marginTop: 8 },
  heading: { fontSize: 15, fontWeight: '600', color: '#202124' },
  note: { fontSize: 13, color: '#3C4043' },
});

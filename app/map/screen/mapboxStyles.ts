import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';

const [top, size] = [72, 36];

/** Where the first row of the controls ends, from the top of the map. */
export const buttonsEnd = top + size;

const column = { position: 'absolute', top, gap: 12 } as const;
const raised = { backgroundColor: Colors.primary, boxShadow: '0px 2px 5px rgba(0,0,0,0.35)' } as const;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** The controls over a map. */
export const mapboxStyles = StyleSheet.create({
  leftButtonsContainer: { ...column, start: 16, width: size },
  rightButtonContainer: { ...column, end: 16, width: size },
  centerButtonContainer: { ...column, alignSelf: 'center', width: 160 },
  button: { ...centred, ...raised, width: size, height: size, borderRadius: size / 2, padding: 0 },
  searchButton: {
    ...centred,
    ...raised,
    flexDirection: 'row',
    width: 160,
    height: size,
    paddingHorizontal: 10,
    borderRadius: 10,
  },
  disabled: { opacity: 0.7 },
});

/** A finger needs more room than the circle has. */
export const mapButtonReach = { top: 6, bottom: 6, left: 6, right: 6 } as const;

/*
 * Collects the styles shared by the drawer's components, built on three colours. Components lay
 * conditional styles over the base ones in arrays where the later entry wins, as with row and
 * activeRow or half and chosenHalf. Horizontal offsets mostly use start and end, so they follow
 * the reading direction.
 */
import { StyleSheet } from 'react-native';

import { face } from '../../../components/text/FontFamily';

/**
 * Colours the row texts and the ground of the switch, and turns into the text colour on the chosen
 * half.
 */
const light = '#d8edf3';
/**
 * Ground of the panel and of the chosen half, which makes that half look cut out of the light bar.
 */
const dark = '#111820';
const line = '#54585c';

/**
 * Some values depend on each other or are overridden: the halves' radius of 9 is the switch's 10
 * less its padding of 1, which keeps the corners parallel. The panel's bottom of 0 gives way to
 * the one DrawerPanel sets, for instance 0 - 60 = -60 when the menu begins at the very top.
 */
export const drawerStyles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, backgroundColor: dark, zIndex: 90 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 60,
    marginHorizontal: 16,
    paddingBottom: 16,
    borderBottomWidth: 1,
    borderBottomColor: line,
  },
  logo: { width: 24, height: 24 },
  heading: {
    flexShrink: 1,
    maxWidth: 300,
    color: 'white',
    ...face.light,
    fontSize: 28,
  },
  closeButton: { marginStart: 'auto' },
  close: { width: 18, height: 18 },
  content: { paddingBottom: 60 },
  first: { marginTop: 32 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: 16 },
  activeRow: { backgroundColor: '#1e272e' },
  iconCell: { width: '8%', alignItems: 'center' },
  text: { flex: 1, marginStart: 20, color: light, ...face.regular, fontSize: 16 },
  chevron: { width: 30, alignItems: 'center' },
  separator: { width: '65%', height: 1, marginStart: '15%', marginVertical: 25, backgroundColor: line },
  switch: {
    flexDirection: 'row',
    height: 38,
    marginTop: 30,
    marginHorizontal: 16,
    borderRadius: 10,
    backgroundColor: light,
    padding: 1,
  },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  chosenHalf: { backgroundColor: dark },
  halfText: { color: dark, ...face.regular, fontSize: 14 },
  chosenHalfText: { color: light },
  support: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 45 },
  supportText: { color: 'white', ...face.bold, fontSize: 12 },
});

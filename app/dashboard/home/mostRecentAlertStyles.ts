import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { face, FontSize } from '../../components/text/FontFamily';

const card = { width: '100%', height: 85, borderRadius: 10 } as const;
const text = { color: Colors.white, ...face.regular, fontSize: FontSize.Regular } as const;

export const mostRecentAlertStyles = {
  ...StyleSheet.create({
    /** While there is nothing to tell yet. */
    neutral: { ...card, justifyContent: 'center', backgroundColor: Colors.white },
    failure: { ...text, paddingHorizontal: 16, textAlign: 'center', color: Colors.labelBlackRegular },
    card: { ...card, overflow: 'hidden' },
    press: { flex: 1, alignItems: 'flex-start', justifyContent: 'center', paddingHorizontal: 16 },
    line: { width: '100%', flexDirection: 'row', alignItems: 'center', marginBottom: 6 },
    icon: { width: 24, height: 24, marginEnd: 8 },
    heading: {
      flexShrink: 0,
      marginEnd: 12,
      color: Colors.white,
      ...face.bold,
      fontSize: FontSize.Large,
    },
    time: { ...text, flexShrink: 1, marginStart: 'auto', fontSize: FontSize.Small },
    title: { ...text, fontSize: FontSize.Medium },
    noAlerts: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 40 },
    noAlertsHeading: {
      marginBottom: 4,
      color: Colors.white,
      ...face.bold,
      fontSize: FontSize.XLarge,
    },
    noAlertsText: { ...text, textAlign: 'center' },
    left: { position: 'absolute', top: 0, start: 0 },
    center: { position: 'absolute', top: 8, end: 90 },
    right: { position: 'absolute', bottom: 0, end: 0 },
    mirrored: { transform: [{ scaleX: -1 }] },
  }),
  newAlertColors: ['#0F76AE', '#1AB1E4'],
  noAlertColors: ['#1A5269', '#56C985'],
} as const;

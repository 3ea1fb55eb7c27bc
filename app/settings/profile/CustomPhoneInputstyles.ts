import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';

/** The phone field: the dialling code beside the number. */
export const CustomPhoneInputstyles = StyleSheet.create({
  root: { flexDirection: 'column' },
  mainView: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: applicationInfo.os === 'android' ? -25 : -18,
  },
  phoneCodeContainer: { flex: 2 },
  phoneNumberContainer: { flex: 8 },
});

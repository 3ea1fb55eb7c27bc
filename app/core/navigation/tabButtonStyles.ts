import { StyleSheet } from 'react-native';

const edge = { borderTopWidth: 1, borderColor: '#dbdbdb' };

export const tabButtonStyles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  first: { ...edge, borderStartWidth: 1, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  last: { ...edge, borderEndWidth: 1, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  home: {
    alignSelf: 'flex-end',
    height: '152%',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    elevation: 4,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.15,
    shadowRadius: 4,
  },
  pressed: { backgroundColor: '#fff', opacity: 0.6 },
  badge: {
    position: 'absolute',
    top: -15,
    right: 42,
    width: 25,
    height: 25,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#AD0034',
  },
});

import { StyleSheet } from 'react-native';

export const checkInAndSentrelStyles = StyleSheet.create({
  /** The frame of a card in the column. */
  imageContainer: {
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 16,
    marginHorizontal: 16,
    borderRadius: 10,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
  },
});

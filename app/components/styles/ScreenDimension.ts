import { Dimensions } from 'react-native';

const { height, width } = Dimensions.get('window');

/** The window as it was at the start. */
export const ScreenDimension = { ScreenHeight: height, ScreenWidth: width } as const;

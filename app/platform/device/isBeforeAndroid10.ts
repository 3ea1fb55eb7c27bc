import { Platform } from 'react-native';

/** From version 10 on, applications write to the shared folders without a permission, through the system. */
export const isBeforeAndroid10 = (): boolean => Platform.OS === 'android' && Number(Platform.Version) < 29;

import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The navigation container; every move goes through it. Not ready before the root has mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

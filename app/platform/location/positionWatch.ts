import { Accuracy, watchPositionAsync } from 'expo-location';
import { Platform } from 'react-native';

import type { Position } from './position.types';

const accuracy = Platform.OS === 'ios' ? Accuracy.Highest : Accuracy.Balanced;

/** Android lets it rest while another application is in front; `stayAwake` goes on. */
export const watchPosition: Position['watch'] = ({ intervalMs }, listener) => {
  let active = true;
  const watching = watchPositionAsync(
    { accuracy, timeInterval: intervalMs, mayShowUserSettingsDialog: false },
    ({ coords }) => void (active && listener([coords])),
  );
  // Without the permission there is nothing to report; the caller asks for it elsewhere.
  const started = watching.catch(() => undefined);
  return () => {
    active = false;
    void started.then((subscription) => subscription?.remove());
  };
};

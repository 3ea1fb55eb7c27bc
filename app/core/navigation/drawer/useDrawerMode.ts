import { useState } from 'react';

import { Constants } from '../../config/Constants';
import { useAppSelector } from '../../store/useAppSelector';

/**
 * The side whose menu shows. Who signed in as a sender can flip it; that counts only once an entry is pressed,
 * and is forgotten when the stored side changes.
 */
export const useDrawerMode = () => {
  const { loginType, userType } = useAppSelector((state) => state.loginReducer);
  const [flip, setFlip] = useState({ from: userType, to: userType });
  const pendingMode = flip.from === userType ? flip.to : userType;
  const setPendingMode = (mode: string) => setFlip({ from: userType, to: mode });
  return {
    loginType,
    pendingMode,
    setPendingMode,
    isSenderMode: loginType === Constants.INITIATOR && pendingMode === Constants.INITIATOR,
    dropFlip: () => setPendingMode(userType),
  };
};

export type DrawerMode = ReturnType<typeof useDrawerMode>;

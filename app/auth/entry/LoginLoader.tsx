import { useEffect, useState } from 'react';

import { Loading } from '../../components/common/Loading';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { openEntry } from './openEntry';

/** Runs the check one at a time: the first focus comes while the one of the start is under way. */
const createCheck = () => {
  let isRunning = false;
  return async (): Promise<void> => {
    if (isRunning) return;
    isRunning = true;
    await openEntry();
    isRunning = false;
  };
};

/** The first picture of a start. Signed-in people see it until their first screen is ready. */
export const LoginLoader = ({ navigation }: ScreenProps) => {
  const [{ addListener }] = useState(navigation);
  useEffect(() => {
    const check = createCheck();
    void check();
    // Without a network the offline screen covers this one; the way on is taken when it has gone.
    return addListener('focus', () => void check());
  }, [addListener]);
  return <Loading />;
};

import { useEffect } from 'react';

import { Loading } from '../../components/screen/Loading';
import { navigation } from '../../core/navigation/navigation';
import { session } from '../../core/session/session';

/** Leads to where this person begins. The start itself knows that before it draws anything. */
export const LoginLoader = () => {
  useEffect(() => {
    if (session.current.who === 'nobody') navigation.resetRootToLogin();
    else navigation.resetRootToTabBar();
  }, []);
  return <Loading />;
};

/*
 * Keeps the region selector's mark in the login state and carries out Next. On mount the stored
 * region is read and marked; a tap on another region changes the mark alone. Next turns the mark
 * into one of the two regions, switches to it and then opens the sign-in.
 */
import { useEffect } from 'react';

import { useSingleRun } from '../../components/common/useSingleRun';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { selectUserEnvironment } from '../shared/loginReducer';
import type { ScreenToNavigate } from '../types';
import { doneEnvironmentSelection } from './doneEnvironmentSelection';
import { openNextSignIn } from './openNextSignIn';
import { type Region, regions } from './regions';

/** The region in force is marked at first; only Next puts the marked one in force. */
export const useRegionChoice = (screenToNavigate?: ScreenToNavigate) => {
  const dispatch = useAppDispatch();
  const choice = useAppSelector((state) => state.loginReducer.environmentToSelect);
  // The state holds either form: `switchEnvironment` puts in the bare environment, the effect
  // below and `mark` an object with `env`.
  const marked = typeof choice === 'string' ? choice : choice.env;

  useEffect(() => {
    keyValueStorage.get(Constants.CURRENT_ENVIRONMENT).then(
      (env) => dispatch(selectUserEnvironment({ env: env ?? '' })),
      () => log('REGIONS', 'the region in force could not be read'),
    );
  }, [dispatch]);

  const next = async (): Promise<void> => {
    // A mark that is neither production region, as when nothing was stored, ends as the first
    // entry, Prod.
    const { env } = regions.find((region) => region.env === marked) ?? regions[0];
    // Must be finished first: the next step builds its address from the region in force.
    await dispatch(doneEnvironmentSelection(env));
    await dispatch(openNextSignIn(env, screenToNavigate));
  };
  const [nextOnce, isBusy] = useSingleRun(next);
  return {
    marked,
    mark: (region: Region) => void dispatch(selectUserEnvironment(region)),
    next: nextOnce,
    isBusy,
  };
};

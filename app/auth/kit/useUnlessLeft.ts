import { useEffect, useRef } from 'react';

import type { AppThunk } from '../../core/store/types';
import { useAppDispatch } from '../../core/store/useAppSelector';

/** Runs a sign-in. A person who leaves the screen before it is done isn't signed in. */
export const useUnlessLeft = (takeBack: () => AppThunk<Promise<void>>) => {
  const dispatch = useAppDispatch();
  const isUnderWay = useRef(false);
  useEffect(
    () => () => {
      if (isUnderWay.current) void dispatch(takeBack());
    },
    [dispatch, takeBack],
  );
  return async <Outcome>(signIn: AppThunk<Promise<Outcome>>): Promise<Outcome> => {
    isUnderWay.current = true;
    try {
      return await dispatch(signIn);
    } finally {
      isUnderWay.current = false;
    }
  };
};

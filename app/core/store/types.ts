import type { ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';

import type { RootState } from '../../start/rootReducer';

export type { RootState };
export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
export type GetState = () => RootState;
/** An asynchronous action: `dispatch` answers what it answers. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

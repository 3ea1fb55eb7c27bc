import type { UnknownAction } from 'redux';
import type { ThunkAction, ThunkDispatch } from 'redux-thunk';

/** The whole state. The root reducer fills it in from above, so that these types depend on no area. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RootState {}

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;
/** An asynchronous action: `dispatch` returns what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, UnknownAction>;

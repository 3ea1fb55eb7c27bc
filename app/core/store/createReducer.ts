import type { UnknownAction } from 'redux';

/** A method type, so that each handler may name just the fields that it reads. */
type Handler<State> = { handle(state: State, action: never): State }['handle'];
export type Handlers<State> = Record<string, Handler<State>>;

export const createReducer =
  <State>(initialState: State, handlers: Handlers<State>) =>
  (state: State = initialState, action: UnknownAction = { type: '' }): State => {
    const handler = Object.hasOwn(handlers, action.type) ? handlers[action.type] : undefined;
    return handler ? handler(state, action as never) : state;
  };

import type { UnknownAction } from 'redux';

export type AppAction = UnknownAction;

/** What the actions of a slice carry, by their type: `interface AppActions { SHOW_HIDE_LOADER: { isVisible: boolean } }`. */
export type ActionOf<Actions, Type extends keyof Actions> = { type: Type } & Actions[Type];

/** The fields' values in the order of their names; one that may be missing needn't be given. */
type Values<Fields, Names extends readonly unknown[]> = Names extends readonly [
  infer First extends keyof Fields,
  ...infer Rest,
]
  ? object extends Pick<Fields, First>
    ? [value?: Fields[First], ...rest: Values<Fields, Rest>]
    : [value: Fields[First], ...rest: Values<Fields, Rest>]
  : [];

/** Refuses a list that forgets a field. */
type Whole<Fields, Names extends readonly unknown[]> =
  Exclude<keyof Fields, Names[number]> extends never
    ? Names
    : [missing: Exclude<keyof Fields, Names[number]>];

/**
 * Makes the action creators of a slice. Each puts its arguments under the given field names, in order:
 * `const action = makeActionCreator<AppActions>();` and then `action('SHOW_HIDE_LOADER', 'isVisible')`.
 */
export const makeActionCreator =
  <Actions>() =>
  <Type extends keyof Actions & string, const Names extends readonly (keyof Actions[Type] & string)[]>(
    type: Type,
    ...names: Names & Whole<Actions[Type], Names>
  ) =>
  (...values: Values<Actions[Type], Names>): ActionOf<Actions, Type> =>
    Object.assign(
      { type },
      Object.fromEntries((names as readonly string[]).map((name, index) => [name, values[index]])),
    ) as ActionOf<Actions, Type>;

/**
 * What the handler of a type returns: a state without further fields, since a misspelled one would be lost without
 * a word. There is no handler for a type that the actions lack.
 */
type Answer<State, Actions, Type, Result> = Type extends keyof Actions
  ? Result & Record<Exclude<keyof Result, keyof State>, never>
  : never;

type Handlers<State, Actions, Results> = {
  [Type in keyof Results]: (
    state: State,
    action: Type extends keyof Actions ? ActionOf<Actions, Type> : never,
  ) => Answer<State, Actions, Type, Results[Type]>;
};

const read = <State extends object>(state: State | (() => State)): State =>
  typeof state === 'function' ? state() : state;

/**
 * A reducer from its initial state and a table of handlers. An action without a handler changes nothing. A state that
 * begins with what the phone says is made when it is needed.
 */
export const createReducer =
  <State extends object, Actions>(initialState: State | (() => State)) =>
  <Results extends Partial<Record<keyof Actions, State>>>(handlers: Handlers<State, Actions, Results>) =>
  (state: State = read(initialState), action: UnknownAction = { type: '' }): State => {
    const handler = Object.hasOwn(handlers, action.type) ? handlers[action.type as keyof Results] : undefined;
    return handler ? (handler(state, action as never) as State) : state;
  };

/** For a slice that has its place in the state, though nothing fills it. */
export const unfilled = (state: object = {}): object => state;

/**
 * Handlers that put the action's `payload` into one field of the slice:
 * `const into = payloadInto<MapState>();` and then `SHOW_MORE: into('showMoreDetails')`.
 */
export const payloadInto =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: { payload: State[Field] }): State => ({ ...state, [field]: payload });

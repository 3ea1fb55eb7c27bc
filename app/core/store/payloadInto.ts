/**
 * Handlers that put the action's `payload` into one field of the slice:
 * `const into = payloadInto<MapState>();` and then `SHOW_MORE: into('showMoreDetails')`.
 */
export const payloadInto =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: { payload: State[Field] }): State => ({ ...state, [field]: payload });

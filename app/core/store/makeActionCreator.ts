export interface AppAction {
  type: string;
  [field: string]: unknown;
}

/**
 * An action creator that puts its arguments under the given field names, in order:
 * `makeActionCreator<[appState: string]>('SET_APP_STATE', 'appState')`.
 * An argument that isn't given leaves its field present and unset; further ones are dropped.
 */
export const makeActionCreator =
  <Arguments extends unknown[] = []>(type: string, ...fieldNames: string[]) =>
  (...values: Partial<Arguments>): AppAction => {
    const action: AppAction = { type };
    fieldNames.forEach((name, index) => {
      action[name] = values[index];
    });
    return action;
  };

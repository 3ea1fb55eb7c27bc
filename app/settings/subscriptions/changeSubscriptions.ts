import type { WeatherSubscriptions } from '../../core/config/WeatherSubscriptions';
import { changeSetting_Subscriptions } from '../../core/settings/settingsService';
import type { AppThunk } from '../../core/store/types';
import { createLock } from '../../core/utils/createLock';

type Switches = boolean | { [name: string]: Switches };

/** The same switches, all of them on or off. */
export const recursive = <Tree extends Switches>(switches: Tree, isOn: boolean): Tree =>
  (typeof switches === 'object'
    ? Object.fromEntries(Object.entries(switches).map(([name, below]) => [name, recursive(below, isOn)]))
    : isOn) as Tree;

/** What a switch stands for: everything, a category, an event type, or one of its levels. */
export type SwitchPath =
  | []
  | [category: string]
  | [category: string, type: string]
  | [category: string, type: string, level: string];

const change = <Tree extends Switches>(switches: Tree, path: readonly string[], isOn: boolean): Tree => {
  const [name, ...rest] = path;
  if (name === undefined || typeof switches !== 'object') return recursive(switches, isOn);
  return { ...switches, [name]: change(switches[name] ?? false, rest, isOn) };
};

const lock = createLock();

/** Turns one switch, and with it all below. Of two quick presses the second one builds on the first. */
export const changeSubscriptions =
  (path: SwitchPath, isOn: boolean): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    lock.run(async () => {
      const subscriptions: WeatherSubscriptions = getState().settingsReducer.subscriptions;
      await dispatch(changeSetting_Subscriptions(change(subscriptions, path, isOn)));
    });

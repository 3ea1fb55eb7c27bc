import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { settingSwitches } from './settingSwitches';
import { ToggleSectionItem } from './ToggleSectionItem';

/** Shows what the store holds: a refused change turns the switch back by itself. */
export const SwitchItem = ({ name }: { name: keyof typeof settingSwitches }) => {
  const { automationId, title, subtitle, state, change } = settingSwitches[name];
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(({ settingsReducer }) => settingsReducer[state] === true);
  const toggle = (value: boolean) =>
    void dispatch(change(value)).catch(() => log('SETTINGS', name, 'could not be changed'));
  return (
    <ToggleSectionItem
      automationId={automationId}
      title={localeStrings[title]}
      subtitle={localeStrings[subtitle]}
      isOn={isOn}
      onToggle={toggle}
    />
  );
};

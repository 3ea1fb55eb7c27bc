/*
 * Builds the sender's menu from the consoleEntries table, filtered by the permissions in the
 * store. Pressing a row commits the shown side, opens the entry's web tab and slides the drawer
 * down. Whether the sub-entries are open is held by the parent, and the chevron only asks for the
 * opposite value.
 */
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { useAppSelector } from '../../store/useAppSelector';
import { navigation } from '../navigation';
import { consoleEntries } from './consoleEntries';
import { DrawerMenuItem } from './DrawerMenuItem';

interface Props {
  areSubEntriesOpen: boolean;
  setSubEntriesOpen: (isOpen: boolean) => void;
  commit: () => void;
  slideDown: () => void;
}

export const InitiatorDrawerMenu = (props: Props) => {
  const { areSubEntriesOpen, setSubEntriesOpen } = props;
  // A user in the auth view counts as signed in too; with neither flag set the menu renders
  // nothing.
  const isSignedIn = useAppSelector(({ loginReducer }) => loginReducer.isLoggedIn || loginReducer.isAuthView);
  const permissions = useAppSelector((state) => state.permissionsReducer.permissions);
  if (!isSignedIn) return null;
  const open = (tab: string) => {
    props.commit();
    navigation.navigateWebTab(tab);
    props.slideDown();
  };
  // Decides whether the chevron has anything to unfold. Alerts needs no check here, since the
  // chevron sits on the Alerts row, which is itself hidden without that permission.
  const hasSubEntries = permissions.Inbox === true || permissions.Scenario === true;
  const chevron = areSubEntriesOpen ? SVGImageAssets.DropdownArrowWhite : SVGImageAssets.Chevron;
  // An entry needs all its permissions: with Alerts granted but Inbox not, the Inbox row stays
  // hidden even while the sub-entries are open.
  return consoleEntries
    .filter(
      ({ needs, isSubEntry }) =>
        needs.every((flag) => permissions[flag]) && (!isSubEntry || areSubEntriesOpen),
    )
    .map(({ id, icon, iconSize, textKey, tab }) => (
      <DrawerMenuItem
        key={id}
        id={id}
        icon={icon}
        iconSize={iconSize}
        text={localeStrings[textKey].toUpperCase()}
        chevron={id === 'Alerts' && hasSubEntries ? chevron : undefined}
        onPressChevron={() => setSubEntriesOpen(!areSubEntriesOpen)}
        onPress={() => open(tab)}
      />
    ));
};

import { Pressable, StyleSheet, View } from 'react-native';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { Colors } from '../../components/styles/Colors';
import { type Drawing, SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { useKnown } from '../../core/known/useLoaded';
import { navigation } from '../../core/navigation/navigation';
import { isSignedIn } from '../../core/session/sessionReducer';
import { loadPermissions } from '../../core/store/loadPermissions';
import type { SidebarPermissions } from '../../core/store/permissionsReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import { DrawerGroup, DrawerMenuItem } from './DrawerMenuItem';
import type { DrawerMode } from './useDrawerMode';

export interface ConsoleEntry {
  id: string;
  icon?: Drawing;
  textKey:
    | 'alertsText'
    | 'inboxTitleText'
    | 'scenarioLibraryText'
    | 'incidentManagementText'
    | 'peopleTextNavMenu'
    | 'groupsText'
    | 'schedulesText'
    | 'reportsText'
    | 'subscriptionsText'
    | 'configureText'
    | 'settingsText'
    | 'supportAndTrainingText';
  needs: (keyof SidebarPermissions)[];
  tab: string;
  /** Shown only while the alerts entry is open. */
  isSubEntry?: boolean;
}

const icons = SVGImageAssets.BottomDrawer;

/** The areas of the organisation's console, in the order of the menu. */
const consoleEntries: readonly ConsoleEntry[] = [
  {
    id: 'Alerts',
    icon: icons.Alerts,
    textKey: 'alertsText',
    needs: ['Alerts'],
    tab: WebViewConstants.WV_TAB_ALERTS,
  },
  {
    id: 'Inbox',
    textKey: 'inboxTitleText',
    needs: ['Alerts', 'Inbox'],
    tab: WebViewConstants.WV_TAB_INBOX,
    isSubEntry: true,
  },
  {
    id: 'ScenarioLibrary',
    textKey: 'scenarioLibraryText',
    needs: ['Alerts', 'Scenario'],
    tab: WebViewConstants.WV_TAB_SCENARIO,
    isSubEntry: true,
  },
  {
    id: 'IncidentManagement',
    icon: icons.Incidents,
    textKey: 'incidentManagementText',
    needs: ['Incidents'],
    tab: WebViewConstants.WV_TAB_INCIDENT,
  },
  {
    id: 'People',
    icon: icons.Contacts,
    textKey: 'peopleTextNavMenu',
    needs: ['Contacts'],
    tab: WebViewConstants.WV_TAB_CONTACTS,
  },
  {
    id: 'Groups',
    icon: icons.Groups,
    textKey: 'groupsText',
    needs: ['Groups'],
    tab: WebViewConstants.WV_TAB_GROUPS,
  },
  {
    id: 'Schedules',
    icon: icons.Schedules,
    textKey: 'schedulesText',
    needs: ['Schedules'],
    tab: WebViewConstants.WV_TAB_SCHEDULES,
  },
  {
    id: 'Reports',
    icon: icons.Reports,
    textKey: 'reportsText',
    needs: ['Reports'],
    tab: WebViewConstants.WV_TAB_REPORTS,
  },
  {
    id: 'Subscriptions',
    icon: icons.Subscriptions,
    textKey: 'subscriptionsText',
    needs: ['Subscriptions'],
    tab: WebViewConstants.WV_TAB_SUBSCRIPTION,
  },
  {
    id: 'Configure',
    icon: icons.Configure,
    textKey: 'configureText',
    needs: ['Configure'],
    tab: WebViewConstants.WV_TAB_CONFIGURE,
  },
  {
    id: 'Settings',
    icon: icons.Settings,
    textKey: 'settingsText',
    needs: ['Settings'],
    tab: WebViewConstants.WV_TAB_SETTINGS,
  },
  {
    id: 'SupportAndTraining',
    icon: icons.Support,
    textKey: 'supportAndTrainingText',
    needs: ['Support'],
    tab: WebViewConstants.WV_TAB_SUPPORT,
  },
];

interface Props {
  areSubEntriesOpen: boolean;
  setSubEntriesOpen: (isOpen: boolean) => void;
  commit: () => void;
  slideDown: () => void;
}

export const InitiatorDrawerMenu = (props: Props) => {
  const { areSubEntriesOpen, setSubEntriesOpen } = props;
  const hasSession = useAppSelector(isSignedIn);
  const dispatch = useAppDispatch();
  const permissions = useAppSelector((state) => state.permissionsReducer.permissions);
  const allowed = consoleEntries.filter(({ needs }) => needs.every((flag) => permissions[flag]));
  const menu = useKnown('senderMenu', allowed);
  if (!hasSession) return null;
  const open = (tab: string) => {
    props.commit();
    navigation.navigateWebTab(tab);
    props.slideDown();
  };
  const hasSubEntries = permissions.Inbox === true || permissions.Scenario === true;
  const chevron = areSubEntriesOpen ? SVGImageAssets.DropdownArrowWhite : SVGImageAssets.Chevron;
  const draw = (entries: readonly ConsoleEntry[]) =>
    entries
      .filter(({ isSubEntry }) => !isSubEntry || areSubEntriesOpen)
      .map(({ id, icon, textKey, tab }) => (
        <DrawerMenuItem
          key={id}
          id={id}
          icon={icon}
          text={localeStrings.inCapitals(localeStrings[textKey])}
          chevron={id === 'Alerts' && hasSubEntries ? chevron : undefined}
          isExpanded={areSubEntriesOpen}
          onPressChevron={() => setSubEntriesOpen(!areSubEntriesOpen)}
          onPress={() => open(tab)}
        />
      ));
  return (
    <View style={allowed.length === 0 && styles.waiting}>
      <WhenKnown isInCard of={menu} none={null} onRetry={() => dispatch(loadPermissions())}>
        {(entries) => <DrawerGroup>{draw(entries)}</DrawerGroup>}
      </WhenKnown>
    </View>
  );
};

const Half = ({ id, text, isChosen }: { id: string; text: string; isChosen: boolean }) => (
  <View style={[styles.half, isChosen && styles.chosenHalf]}>
    <Text
      kind="detail"
      id={id}
      color={isChosen ? 'drawerText' : 'drawerGround'}
      numberOfLines={1}
      adjustsFontSizeToFit
    >
      {text}
    </Text>
  </View>
);

type InitiatorTabsProps = Pick<DrawerMode, 'canSwitch' | 'isSenderMode' | 'setSenderMode'>;

/** People who signed in as senders have both menus. A press anywhere on the bar switches between them. */
export const InitiatorTabs = ({ canSwitch, isSenderMode, setSenderMode }: InitiatorTabsProps) => {
  // The second of two taps doesn't switch back.
  const [change] = useSingleRun(() => setSenderMode(!isSenderMode), Time.second / 2);
  return canSwitch ? (
    <Pressable
      {...testProperties('mnuRecipientSender', { isGroup: true, label: localeStrings.senderText })}
      role="switch"
      aria-checked={isSenderMode}
      style={styles.switch}
      onPress={change}
    >
      <Half id="txtRecipient" text={localeStrings.recipientText} isChosen={!isSenderMode} />
      <Half id="txtSender" text={localeStrings.senderText} isChosen={isSenderMode} />
    </Pressable>
  ) : null;
};

const styles = StyleSheet.create({
  /** The words about a failure are dark. */
  waiting: { margin: 16, borderRadius: 10, backgroundColor: Colors.drawerText },
  switch: {
    flexDirection: 'row',
    height: 38,
    marginTop: 30,
    marginHorizontal: 16,
    borderRadius: 10,
    backgroundColor: Colors.drawerText,
    padding: 1,
  },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  chosenHalf: { backgroundColor: Colors.drawerGround },
});

/*
 * Holds the table from which InitiatorDrawerMenu draws the sender's rows. Each entry joins a label
 * key, the permissions it requires and the web tab it opens, so an ordinary row can be added here
 * without touching the component. The menu filters the list but doesn't sort it, which is why
 * sub-entries must stand directly after Alerts to unfold beneath it.
 */
import type { ImageStyle } from 'react-native';

import type { Drawing } from '../../../components/styles/drawing';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { WebViewConstants } from '../../config/WebViewConstants';
import type { SenderPermissions } from '../../store/permissionsReducer';

export interface ConsoleEntry {
  /**
   * Must be unique, since it is the React key and the stem of the test identifiers. The menu also
   * looks for 'Alerts' by this value to place the chevron, so renaming that one would lose it.
   */
  id: string;
  /**
   * The sub-entries go without; the icon cell keeps its width, so their texts still line up with
   * the others.
   */
  icon?: Drawing;
  iconSize?: ImageStyle;
  /**
   * A key and not the text itself, so the wording is looked up when the menu renders. A new label
   * has to be added to this union first.
   */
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
  /**
   * All of these must be granted. Sub-entries repeat 'Alerts' so that they vanish together with
   * their parent row, and an empty list would show the entry to every signed-in sender.
   */
  needs: (keyof SenderPermissions)[];
  /**
   * Handed unchanged to navigation.navigateWebTab.
   */
  tab: string;
  /** Shown only while the alerts entry is open. */
  isSubEntry?: boolean;
}

const icons = SVGImageAssets.BottomDrawer;
/**
 * Drawings differ in size, so each entry with an icon states its own; Groups uses neither shared
 * size but 21 by 26.
 */
const large = { width: 26, height: 26 };
/**
 * Equal to the fallback in DrawerMenuItem.
 */
const small = { width: 18, height: 18 };

/** The areas of the organisation's console, in the order of the menu. */
export const consoleEntries: readonly ConsoleEntry[] = [
  {
    id: 'Alerts',
    icon: icons.Alerts,
    iconSize: large,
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
    iconSize: large,
    textKey: 'incidentManagementText',
    needs: ['Incidents'],
    tab: WebViewConstants.WV_TAB_INCIDENT,
  },
  {
    id: 'People',
    icon: icons.Contacts,
    iconSize: large,
    textKey: 'peopleTextNavMenu',
    needs: ['Contacts'],
    tab: WebViewConstants.WV_TAB_CONTACTS,
  },
  {
    id: 'Groups',
    icon: icons.Groups,
    iconSize: { width: 21, height: 26 },
    textKey: 'groupsText',
    needs: ['Groups'],
    tab: WebViewConstants.WV_TAB_GROUPS,
  },
  {
    id: 'Schedules',
    icon: icons.Schedules,
    iconSize: large,
    textKey: 'schedulesText',
    needs: ['Schedules'],
    tab: WebViewConstants.WV_TAB_SCHEDULES,
  },
  {
    id: 'Reports',
    icon: icons.Reports,
    iconSize: small,
    textKey: 'reportsText',
    needs: ['Reports'],
    tab: WebViewConstants.WV_TAB_REPORTS,
  },
  {
    id: 'Subscriptions',
    icon: icons.Subscriptions,
    iconSize: large,
    textKey: 'subscriptionsText',
    needs: ['Subscriptions'],
    tab: WebViewConstants.WV_TAB_SUBSCRIPTION,
  },
  {
    id: 'Configure',
    icon: icons.Configure,
    iconSize: small,
    textKey: 'configureText',
    needs: ['Configure'],
    tab: WebViewConstants.WV_TAB_CONFIGURE,
  },
  {
    id: 'Settings',
    icon: icons.Settings,
    iconSize: small,
    textKey: 'settingsText',
    needs: ['Settings'],
    tab: WebViewConstants.WV_TAB_SETTINGS,
  },
  {
    id: 'SupportAndTraining',
    icon: icons.Support,
    iconSize: small,
    textKey: 'supportAndTrainingText',
    needs: ['Support'],
    tab: WebViewConstants.WV_TAB_SUPPORT,
  },
];

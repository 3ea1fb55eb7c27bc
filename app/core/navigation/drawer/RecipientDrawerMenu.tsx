/*
 * Builds the recipient's menu from a fixed list of native screens. Each entry carries its own
 * visibility, taken from feature flags or from the parent's hasTimer and hasTravel, and is then
 * checked against the screen registry. A press navigates, commits the shown side and slides the
 * drawer down, in that order. The row whose route equals currentRoute is highlighted.
 */
import type { Drawing } from '../../../components/styles/drawing';
import { SVGImageAssets } from '../../../components/styles/SVGImageAssets';
import { localeStrings } from '../../../localization/localeStrings';
import { ports } from '../../ports';
import { featureManager } from '../../store/featureManager';
import { navigation } from '../navigation';
import type { RouteParams } from '../ScreenEntry';
import { type ScreenName, screenNames } from '../screenNames';
import { screenRegistry } from '../screenRegistry';
import { DrawerMenuItem } from './DrawerMenuItem';

interface Props {
  /**
   * Compared with each entry's route by strict equality, so it has to be a plain screen name.
   */
  currentRoute: string;
  hasTimer: boolean;
  hasTravel: boolean;
  commit: () => void;
  slideDown: () => void;
}

interface Entry {
  id: string;
  icon: Drawing;
  /**
   * Displayed as it stands: the inbox and event feed texts are put in capitals while the list is
   * built, the other three come straight from localeStrings.
   */
  text: string;
  /**
   * Necessary but not sufficient, as the route must be registered as well.
   */
  isShown: boolean;
  route: ScreenName;
  params?: RouteParams;
}

const icons = SVGImageAssets.BottomDrawer;
/**
 * Shared by the four entries that pass parameters; the map is opened without any.
 */
const fromDashboard = { fromDashboard: true };

/**
 * A function rather than a constant, so flags and texts are read anew on each render instead of
 * once at module load.
 */
const entriesFor = ({ hasTimer, hasTravel }: Props): Entry[] => [
  {
    id: 'Inbox',
    icon: icons.Inbox,
    text: localeStrings.inboxTitleText.toUpperCase(),
    isShown: featureManager.IsInbox,
    route: screenNames.AlertList,
    params: fromDashboard,
  },
  {
    id: 'EventFeed',
    icon: icons.EventFeed,
    text: localeStrings.eventFeedText.toUpperCase(),
    isShown: featureManager.IsEventFeed,
    route: screenNames.EventFeed,
    params: fromDashboard,
  },
  {
    id: 'TRAVEL',
    icon: icons.Travel,
    text: localeStrings.travelTitle,
    isShown: hasTravel,
    route: screenNames.Travel,
    params: fromDashboard,
  },
  {
    id: 'SOSTimer',
    icon: icons.SOSTimer,
    text: localeStrings.sosTimerTitle,
    isShown: hasTimer,
    route: screenNames.SOSTimer,
    params: fromDashboard,
  },
  { id: 'MAP', icon: icons.Map, text: localeStrings.mapTitle, isShown: true, route: screenNames.ArdenixMap },
];

export const RecipientDrawerMenu = (props: Props) => {
  const open = ({ route, params }: Entry) => {
    // The map alone needs preparing, and this call is made before its screen is navigated to.
    if (route === screenNames.ArdenixMap) ports.showWholeWorld();
    navigation.navigate(route, params);
    props.commit();
    props.slideDown();
  };
  // Dropping routes the registry doesn't find keeps a row from leading to a screen that isn't
  // there. This applies to the map too, although its isShown is fixed to true.
  return entriesFor(props)
    .filter(({ isShown, route }) => isShown && screenRegistry.find(route))
    .map((entry) => (
      <DrawerMenuItem
        key={entry.id}
        id={entry.id}
        icon={entry.icon}
        text={entry.text}
        isActive={props.currentRoute === entry.route}
        onPress={() => open(entry)}
      />
    ));
};

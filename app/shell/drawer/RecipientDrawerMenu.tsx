import { type Drawing, SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { navigation } from '../../core/navigation/navigation';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { useCurrentRouteName } from '../../core/navigation/screenTracking';
import { ports } from '../../core/ports';
import { isSender } from '../../core/session/sessionReducer';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { DrawerGroup, DrawerMenuItem } from './DrawerMenuItem';

interface Entry {
  id: string;
  icon: Drawing;
  text: string;
  isShown: boolean;
  route: ScreenName;
  params?: { fromDashboard: true };
}

const icons = SVGImageAssets.BottomDrawer;
const fromDashboard = { fromDashboard: true } as const;

/** Only senders set a timer; a panic leads them to it, too. */
const hasTimer = (state: RootState): boolean => {
  const isPanic = state.featuresReducer.isRIPanicNumber && state.panicAlertsRIReducer.isPanic === true;
  const isOffered = state.permissionsReducer.featurePermissions.isSOSTimerOn === true || isPanic;
  return isOffered && isSender(state);
};
const hasTravel = (state: RootState): boolean =>
  state.permissionsReducer.featurePermissions.isTravelItineraryOn === true;

const listEntries = (isTimerShown: boolean, isTravelShown: boolean): Entry[] => [
  {
    id: 'Inbox',
    icon: icons.Inbox,
    text: localeStrings.inCapitals(localeStrings.inboxTitleText),
    isShown: featureManager.IsInbox,
    route: screenNames.AlertList,
    params: fromDashboard,
  },
  {
    id: 'EventFeed',
    icon: icons.EventFeed,
    text: localeStrings.inCapitals(localeStrings.eventFeedText),
    isShown: featureManager.IsEventFeed,
    route: screenNames.EventFeed,
    params: fromDashboard,
  },
  {
    id: 'TRAVEL',
    icon: icons.Travel,
    text: localeStrings.travelTitle,
    isShown: isTravelShown,
    route: screenNames.Travel,
    params: fromDashboard,
  },
  {
    id: 'SOSTimer',
    icon: icons.SOSTimer,
    text: localeStrings.sosTimerTitle,
    isShown: isTimerShown,
    route: screenNames.SOSTimer,
    params: fromDashboard,
  },
  { id: 'MAP', icon: icons.Map, text: localeStrings.mapTitle, isShown: true, route: screenNames.ArdenixMap },
];

interface Props {
  commit: () => void;
  slideDown: () => void;
}

export const RecipientDrawerMenu = ({ commit, slideDown }: Props) => {
  const currentRoute = useCurrentRouteName();
  const entries = listEntries(useAppSelector(hasTimer), useAppSelector(hasTravel));
  const open = ({ route, params }: Entry) => {
    if (route === screenNames.ArdenixMap) ports.showSurroundings();
    navigation.navigate(route, params);
    commit();
    slideDown();
  };
  return (
    <DrawerGroup>
      {entries
        .filter(({ isShown, route }) => isShown && screenRegistry.find(route))
        .map((entry) => (
          <DrawerMenuItem
            key={entry.id}
            id={entry.id}
            icon={entry.icon}
            text={entry.text}
            isActive={currentRoute === entry.route}
            onPress={() => open(entry)}
          />
        ))}
    </DrawerGroup>
  );
};

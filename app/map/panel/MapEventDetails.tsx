import { type ComponentType, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';

import { LazyScreen } from '../../components/screen/LazyScreen';
import type { PanelMotion } from '../../components/sheets/PanelMotion';
import { rangeWithStep } from '../../components/sheets/rangeWithStep';
import { SlidingPanel } from '../../components/sheets/SlidingPanel';
import { Height, ScreenDimension } from '../../components/styles/sizes';
import { isIOS } from '../../core/config/AppConfig';
import { navigation } from '../../core/navigation/navigation';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { useOpenEvent } from '../shared/openEvent';
import { mapPanelHeight } from '../shared/panelHeights';
import { clearMapDetails } from './clearMapDetails';
import { shownPlaceCards } from './place/shownPlaceCards';
import { useReturnToMap } from './useReturnToMap';

type Props = Pick<ParamsOf<'ArdenixMap'>, 'alertId' | 'didPressAlert' | 'alert' | 'shouldNavigateBack'>;

interface PanelCardEntry {
  key: string;
  isShown: (state: RootState, props: Props) => boolean;
  load: () => Promise<ComponentType<never>>;
}

const isFeedEvent = ({ mapReducer }: RootState): boolean => mapReducer.eventDetails?.list === 'feed';

const isRIEvent = ({ mapReducer: { eventDetails: open }, riskLineReducer }: RootState): boolean =>
  !!open?.list && open.list !== 'feed' && !riskLineReducer.selectedCountry;

const loadPlaceCards = () => import('./placeCards');

/** All cards of the panel, top to bottom. */
const cards: readonly PanelCardEntry[] = [
  {
    key: 'countryIntel',
    isShown: shownPlaceCards.intel,
    load: () => loadPlaceCards().then((m) => m.CountryIntelCard),
  },
  { key: 'risks', isShown: shownPlaceCards.risks, load: () => loadPlaceCards().then((m) => m.RisksCard) },
  { key: 'riDetails', isShown: isRIEvent, load: () => loadPlaceCards().then((m) => m.RIDetailsContainer) },
  {
    key: 'weatherDetails',
    isShown: isFeedEvent,
    load: () => import('./WeatherDetailsContainer').then((m) => m.WeatherDetailsContainer),
  },
  {
    key: 'alertDetails',
    isShown: ({ featuresReducer }, { didPressAlert, alertId }) =>
      featuresReducer.isMapAlertsOn && !!didPressAlert && alertId !== undefined,
    load: () => import('../../alerts/shared/AlertDetailsContainer').then((m) => m.AlertDetailsContainer),
  },
  {
    key: 'recentEvents',
    isShown: shownPlaceCards.recentEvents,
    load: () => loadPlaceCards().then((m) => m.RecentEventsCard),
  },
  { key: 'covid', isShown: shownPlaceCards.covid, load: () => loadPlaceCards().then((m) => m.CovidCard) },
  {
    key: 'travel',
    isShown: ({ travelRIReducer }) => travelRIReducer.isItineraryDetailsShown && !featureManager.IsVynApp,
    load: () => import('../../travel/shared/TravelItinerary').then((m) => m.TravelItinerary),
  },
];

const snapStart = 0.35 * ScreenDimension.ScreenHeight;
const snapStep = 25;
/** The last card comes well above the edge of the screen. */
const bottomRoom = isIOS ? 100 : 150;

/** What the panel is about: another text for every other event, alert, place or trip. */
const subjectOf = (
  { mapReducer, riskLineReducer, travelRIReducer }: RootState,
  { alertId }: Props,
): string => {
  const { eventDetails: event } = mapReducer;
  const { selectedCountry: place } = riskLineReducer;
  const { isItineraryDetailsShown } = travelRIReducer;
  return [place?.name, place ? '' : event?.detailKey || event?.id, alertId, isItineraryDetailsShown].join(
    ' ',
  );
};

/** So much higher the panel comes up to show the whole of its card. */
const farthest = 100;

/** A single card that is short enough stands right above the home button. */
const findOpeningHeight = (cardCount: number, cardsHeight: number): number => {
  const whole = cardsHeight + Height.RaisedHome;
  const isShownWhole = cardCount === 1 && cardsHeight > 0 && whole <= mapPanelHeight + farthest;
  return isShownWhole ? whole : mapPanelHeight;
};

/**
 * Comes up with whatever is selected, and stays where the person has it while more cards on that arrive. The map flies after
 * it, and has to know how high it will be.
 */
const useOpening = (panel: PanelMotion, height: number, subject: string): void => {
  const hasCards = height > 0;
  const open = useEffectEvent(() => panel.moveTo(height, { isAnimated: hasCards }));
  useLayoutEffect(() => open(), [panel, hasCards, subject]);
  useEffect(() => {
    const isUntouched = panel.restHeight === panel.sentTo.get();
    if (height > 0 && isUntouched) panel.moveTo(height);
  }, [panel, height]);
};

/** The panel of the map: everything about what was selected on it, or what the person came for. */
export const MapEventDetails = ({ panel, ...props }: Props & { panel: PanelMotion }) => {
  const dispatch = useAppDispatch();
  const eventDetails = useOpenEvent();
  const [columnHeight, setColumnHeight] = useState(0);
  const shownCards = useAppSelector(
    (state) => cards.filter(({ isShown }) => isShown(state, props)),
    shallowEqual,
  );
  const subject = useAppSelector((state) => subjectOf(state, props));
  const height = shownCards.length && findOpeningHeight(shownCards.length, columnHeight - bottomRoom);
  useOpening(panel, height, subject);
  useReturnToMap();
  const close = () => {
    if (props.shouldNavigateBack) navigation.goBack();
    else dispatch(clearMapDetails());
  };
  return (
    <SlidingPanel
      motion={panel}
      range={{ bottom: 0 }}
      snapPoints={rangeWithStep(snapStart, snapStart + columnHeight - bottomRoom, snapStep)}
      style={{ paddingBottom: bottomRoom }}
      onLayout={({ nativeEvent }) => setColumnHeight(nativeEvent.layout.height)}
      onBottomReached={close}
    >
      {shownCards.map((card, index) => (
        <LazyScreen
          key={card.key}
          entry={card}
          {...props}
          eventDetails={eventDetails}
          isShowHandle={index === 0}
          onClose={close}
        />
      ))}
    </SlidingPanel>
  );
};

import { Image } from 'react-native';

import { SVGImageAssets } from '../components/styles/SVGImageAssets';
import { type ScreenName, screenNames } from '../core/navigation/screenNames';
import { loadScreen, screenRegistry } from '../core/navigation/screenRegistry';
import { screenTracking } from '../core/navigation/screenTracking';
import { loadTransport } from '../core/network/HttpClient';
import { isSignedIn } from '../core/session/sessionReducer';
import { currentStore } from '../core/store/currentStore';
import { drawer, preloadTabShell } from './tabShell';

const quietMs = 800;

/** The screens one press away, the likeliest first. */
const nextScreens: Partial<Record<string, ScreenName[]>> = {
  [screenNames.WorkSpace]: [screenNames.RequestVerificationCode, screenNames.EnterVerificationCode],
  [screenNames.RequestVerificationCode]: [screenNames.EnterVerificationCode, screenNames.CountryCode],
  [screenNames.EnterVerificationCode]: [screenNames.Dashboard, screenNames.SelectAccount],
  [screenNames.Dashboard]: [screenNames.AlertList, screenNames.AlertDetail, screenNames.SOSCountryCode],
  [screenNames.AlertList]: [screenNames.AlertDetail],
  [screenNames.AlertDetail]: [screenNames.Dashboard, screenNames.AlertList],
};

const { OfflineIcon, Offline_page_icon, NavBackIcon, NavBackIconWhite } = SVGImageAssets;
/** Those that are still to be fetched. */
const offlinePictures = new Set([OfflineIcon, Offline_page_icon, NavBackIcon, NavBackIconWhite]);

/**
 * What a person sees and presses when the network is gone: then a browser can't fetch it. On a phone these are files. Each
 * is fetched once, since the browser never lets go of it.
 */
const fetchOfflinePictures = async (): Promise<void> => {
  for (const picture of offlinePictures) {
    const { uri } = picture.source() as { uri?: string };
    if (uri) await Image.prefetch(uri);
    offlinePictures.delete(picture);
  }
};

const fetchScreens = async (names: readonly ScreenName[]): Promise<void> => {
  if (names.length > 0) await loadTransport();
  for (const name of names) {
    const entry = screenRegistry.find(name);
    if (entry) await loadScreen(entry);
  }
  if (names.includes(screenNames.Dashboard)) await preloadTabShell();
  if (isSignedIn(currentStore.getState())) await loadScreen(drawer);
  await fetchOfflinePictures();
};

/** Fetches the next screens once the shown one has come to rest. Returns how to stop. */
export const prefetchScreens = (): (() => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const onScreen = (name: string) => {
    clearTimeout(timer);
    // A failed fetch costs nothing: the screen is fetched again when it is opened.
    timer = setTimeout(() => void fetchScreens(nextScreens[name] ?? []).catch(() => undefined), quietMs);
  };
  screenTracking.subscribe(onScreen);
  return () => {
    clearTimeout(timer);
    screenTracking.unsubscribe(onScreen);
  };
};

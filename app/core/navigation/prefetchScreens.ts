import { loadTransport } from '../network/HttpClient';
import { type ScreenName, screenNames } from './screenNames';
import { loadScreen, screenRegistry } from './screenRegistry';
import { screenTracking } from './screenTracking';
import { preloadTabShell } from './tabShell';

const quietMs = 800;

/** The screens one press away, the likeliest first. */
const nextScreens: Partial<Record<string, ScreenName[]>> = {
  [screenNames.WorkSpace]: [screenNames.RequestVerificationCode, screenNames.EnterVerificationCode],
  [screenNames.RequestVerificationCode]: [screenNames.EnterVerificationCode, screenNames.CountryCode],
  [screenNames.EnterVerificationCode]: [screenNames.Dashboard, screenNames.SelectAccount],
  [screenNames.Dashboard]: [screenNames.AlertList, screenNames.AlertDetail, screenNames.Offline],
  [screenNames.AlertList]: [screenNames.AlertDetail],
};

const fetchScreens = async (names: readonly ScreenName[]): Promise<void> => {
  if (names.length > 0) await loadTransport();
  for (const name of names) {
    const entry = screenRegistry.find(name);
    if (entry) await loadScreen(entry);
  }
  if (names.includes(screenNames.Dashboard)) await preloadTabShell();
};

/** Fetches the next screens once the shown one has come to rest. Answers how to stop. */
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

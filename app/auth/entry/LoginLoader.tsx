import { useEffect, useState } from 'react';

import { Loading } from '../../components/screen/Loading';
import { Constants } from '../../core/config/Constants';
import { StorageKeys } from '../../core/config/StorageKeys';
import { navigation, signInEntry } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { log } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { setLanguage } from '../../localization/setLanguage';
import type { LanguageEntry } from '../../localization/types';
import { keyValueStorage } from '../../platform/keyValueStorage';

/** The start-up settles the language only later; until then the first screens would be in English. */
const loadTexts = async (): Promise<void> => {
  try {
    const stored = await readStoredJson<LanguageEntry>(StorageKeys.SELECTED_LANGUAGE);
    const { localeCode } = stored ?? (await setLanguage());
    await localeStrings.setLocale(localeCode);
  } catch {
    log('LOGIN', 'the texts of the language are missing');
  }
};

/** A phone that stays silent about its network must not keep anybody waiting. */
const longestMs = 500;

const isReported = (): boolean => currentStore.getState().networkReducer.isConnected !== undefined;

/** Until then nobody knows whether a move from screen to screen has to end at the offline screen. */
const waitForNetworkReport = (): Promise<void> =>
  new Promise((resolve) => {
    if (isReported()) return resolve();
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const timer = setTimeout(end, longestMs);
    const unsubscribe = currentStore.subscribe(() => {
      if (isReported()) end();
    });
    return undefined;
  });

/** Leads signed-out people to the sign-in of their brand. The start-up takes care of everybody else. */
const openEntry = async (): Promise<void> => {
  const isLoggedIn = await keyValueStorage.get(Constants.IS_LOGGED_IN).catch(() => null);
  if (isLoggedIn?.toLowerCase() === 'true') return;
  await Promise.all([loadTexts(), waitForNetworkReport()]);
  navigation.reset(signInEntry());
};

/** Runs the check one at a time: the first focus comes while the one of the start is under way. */
const createCheck = () => {
  let isRunning = false;
  return async (): Promise<void> => {
    if (isRunning) return;
    isRunning = true;
    await openEntry();
    isRunning = false;
  };
};

/** The first picture of a start. Signed-in people see it until their first screen is ready. */
export const LoginLoader = ({ navigation }: ScreenProps<'LoadingScreen'>) => {
  const [{ addListener }] = useState(navigation);
  useEffect(() => {
    const check = createCheck();
    void check();
    // Without a network the offline screen covers this one; the way on is taken when it has gone.
    return addListener('focus', () => void check());
  }, [addListener]);
  return <Loading />;
};

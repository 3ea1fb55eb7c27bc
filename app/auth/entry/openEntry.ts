import { AppConfig } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { loadTexts } from './loadTexts';
import { waitForNetworkReport } from './waitForNetworkReport';

const entries: Partial<Record<string, ScreenName>> = {
  [Constants.ARDENIX]: screenNames.ArdenixWebChannel,
  [Constants.FAROVIA]: screenNames.InvitationCode,
};

/** Leads signed-out people to the sign-in of their brand. The start-up takes care of everybody else. */
export const openEntry = async (): Promise<void> => {
  const isLoggedIn = await keyValueStorage.get(Constants.IS_LOGGED_IN).catch(() => null);
  if (isLoggedIn?.toLowerCase() === 'true') return;
  await Promise.all([loadTexts(), waitForNetworkReport()]);
  navigation.reset(entries[AppConfig.Brand ?? ''] ?? screenNames.WorkSpace);
};

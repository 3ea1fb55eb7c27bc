import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { connectionManager } from '../../core/network/connectionManager';
import { session } from '../../core/session/session';
import { featureManager } from '../../core/store/featureManager';
import type { AppThunk } from '../../core/store/types';
import { portalPage, signInPage } from '../portal/portalPage';
import type { ScreenToNavigate } from '../types';

/**
 * Opens the portal's sign-in for somebody who is signed in already, and whom the portal no longer knows. Until they have
 * signed in there, everything stays as it is. Then the same person goes on where the record says.
 */
export const signInAgain =
  (screenToNavigate?: ScreenToNavigate): AppThunk<Promise<void>> =>
  async (_, getState) => {
    // A page that waited there for the network would close the way back to the SOS.
    if (!connectionManager.isNetworkConnected) return navigation.navigate(screenNames.Offline);
    // The portal's pages aren't a sender's any more.
    await session.change(({ account }) => ({ who: 'recipient', account }));
    const address = signInPage(getState(), 'account');
    // Without a workspace the brand's entry leads on.
    if (!address) return navigation.resetRootToLogin(undefined, { screenToNavigate });
    const screen = featureManager.IsArdenixApp ? 'ArdenixWebChannel' : 'SenderDashboardWeb';
    return navigation.resetRootToTabBar(screen, portalPage(address, { screenToNavigate }));
  };

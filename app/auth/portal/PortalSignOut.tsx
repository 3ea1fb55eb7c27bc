import { useCallback, useEffect, useState } from 'react';

import { currentStore } from '../../core/store/currentStore';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import type { WebMessage } from '../../platform/views/WebView.types';
import { leavePortal } from '../shared/loginReducer';
import { HiddenWebView } from './HiddenWebView';
import { JS, WebViewMessage } from './pageScripts';
import { signInPage, type Stage } from './portalPage';
import { onlyInPortals, portalOf } from './portalPages';

/** The next sign-in waits for it. */
const longestMs = 10_000;

/** The portal's own address for a session that has ended. */
export const detectWrongUrl = (url: string): boolean => url.includes('/api/v1/Authenticate/Logout');

const scriptFor = (stage: Stage): string => {
  if (featureManager.IsHVApp) return JS.signOutWithCallBack();
  return stage === 'console' ? JS.signOutWithCallBackArdenix() : JS.signOutFromSelfReg();
};

/**
 * Signs the portals' pages out, out of sight, after the application itself has done so. A page that doesn't answer holds
 * up nobody for long: the next visit finds what it has kept, and removes it.
 */
export const PortalSignOut = () => {
  const dispatch = useAppDispatch();
  // A community's people are at home in two portals.
  const [stage, setStage] = useState<Stage>(featureManager.IsVynApp ? 'account' : 'console');
  // The next person may be at home in another workspace.
  const [left] = useState(currentStore.getState);
  const address = signInPage(left, stage);
  // One limit for all of it.
  const [limitMs] = useState(address ? longestMs : 0);
  const finish = useCallback(async (): Promise<void> => {
    await attempt('PORTAL', cookies.clearAll);
    dispatch(leavePortal(false));
  }, [dispatch]);
  useEffect(() => {
    const timer = setTimeout(() => void finish(), limitMs);
    return () => clearTimeout(timer);
  }, [finish, limitMs]);
  const receive = ({ data, url }: WebMessage): void => {
    if (!portalOf(url)) return;
    if (data === WebViewMessage.signedOutOfConsole) setStage('account');
    if (data === WebViewMessage.signedOut) void finish();
  };
  return address ? (
    <HiddenWebView
      key={stage}
      automationId="signOutWebView"
      address={address}
      loadScript={onlyInPortals(scriptFor(stage))}
      onRequest={(url) => portalOf(url) !== undefined}
      onMessage={receive}
      onNavigation={({ url, loading }) => {
        if (!loading && detectWrongUrl(url)) void finish();
      }}
      onLoadError={() => void finish()}
    />
  ) : null;
};

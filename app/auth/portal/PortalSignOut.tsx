import { useEffect, useRef } from 'react';

import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import type { WebMessage, WebViewHandle } from '../../platform/views/WebView.types';
import { setPortalsToLeave } from '../shared/loginReducer';
import { HiddenWebView } from './HiddenWebView';
import { finishLeaving } from './leavePortals';
import { JS, WebViewMessage } from './pageScripts';
import { onlyInPortals, originOf, portalOf } from './portalPages';

/** The next sign-in waits for it, and no longer than this for all of it. */
const longestMs = 10_000;

/** The portal's own address for a session that has ended. */
export const detectWrongUrl = (url: string): boolean => url.includes('/api/v1/Authenticate/Logout');

const scriptFor = (address: string): string => {
  if (featureManager.IsHVApp) return JS.signOutWithCallBack();
  return portalOf(address) === 'console' ? JS.signOutWithCallBackArdenix() : JS.signOutFromSelfReg();
};

const successes: readonly string[] = [WebViewMessage.signedOut, WebViewMessage.signedOutOfConsole];

/**
 * Signs the portals' pages out, out of sight, after the application itself has done so. A page that doesn't answer holds
 * up nobody for long: it is tried again with the next start, and with the network.
 */
export const PortalSignOut = () => {
  const dispatch = useAppDispatch();
  const [address] = useAppSelector((state) => state.loginReducer.portalsToLeave);
  const view = useRef<WebViewHandle>(null);
  useEffect(() => {
    const timer = setTimeout(() => dispatch(setPortalsToLeave([])), longestMs);
    return () => clearTimeout(timer);
  }, [dispatch]);
  if (!address) return null;
  const finish = (): void => {
    // Alerts that a sender has looked at there, with their receivers.
    view.current?.clearCache();
    void dispatch(finishLeaving(address));
  };
  const receive = ({ data, url }: WebMessage): void => {
    if (portalOf(url) && successes.includes(data)) finish();
  };
  /**
   * A portal that holds nobody may lead to the sign-in page of the company. That one mostly knows the person still, and would
   * send them back signed in.
   */
  const mayRequest = (url: string): boolean => {
    if (!originOf(url) || portalOf(url)) return true;
    view.current?.runScript(onlyInPortals('localStorage.clear(); sessionStorage.clear();'));
    finish();
    return false;
  };
  return (
    <HiddenWebView
      ref={view}
      key={address}
      automationId="signOutWebView"
      address={address}
      loadScript={onlyInPortals(scriptFor(address))}
      onMessage={receive}
      onRequest={mayRequest}
      onNavigation={({ url, loading }) => {
        if (!loading && (detectWrongUrl(url) || !portalOf(url))) finish();
      }}
      onLoadError={() => dispatch(setPortalsToLeave([]))}
    />
  );
};

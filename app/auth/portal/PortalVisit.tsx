import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { getLocateCode } from '../../localization/setLanguage';
import { applicationInfo } from '../../platform/applicationInfo';
import { links } from '../../platform/links';
import { WebView } from '../../platform/WebView';
import type { WebMessage, WebViewHandle } from '../../platform/webView.types';
import type { ScreenToNavigate } from '../types';
import { JS, PageMessage } from './pageScripts';
import { pickUpToken } from './pickUpToken';
import { onlyInPortals, originOf, portalOf } from './portalPages';
import { isSignedOutAddress } from './PortalSignOut';
import { usePatience } from './usePatience';

/** A page without a load of its own writes its record a little later than its address. */
const settleMs = 1500;

/** What the brand's page is asked for, and how it is to look. */
const scriptsFor = (address: string): string => {
  if (portalOf(address) === 'console') return JS.setupHtml() + JS.getToken();
  const read = featureManager.IsVynApp ? JS.getSelfRegToken() : JS.getArdenixAccountPortalLoginStatus();
  return JS.setupSelfRegHtml() + read;
};

/** Runs the scripts in each page that shows. A page is prepared before it is believed. */
const usePageScripts = (address: string) => {
  const view = useRef<WebViewHandle>(null);
  const prepared = useRef(new Set<string>());
  const locale = getLocateCode(useAppSelector((state) => state.languageCodeReducer.selectedLanguage));
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const { current } = timers;
    return () => current.forEach(clearTimeout);
  }, []);
  const run = (url: string): void => {
    const isNew = !prepared.current.has(originOf(url) ?? '');
    const prepare = isNew ? JS.prepare(locale, !authorizationManager.jwtToken) : '';
    view.current?.runScript(onlyInPortals(prepare + scriptsFor(address)));
  };
  return {
    view,
    isPrepared: (url: string): boolean => prepared.current.has(originOf(url) ?? ''),
    onPrepared: (url: string): void => void prepared.current.add(originOf(url) ?? ''),
    onPage: (url: string): void => {
      run(url);
      timers.current.add(setTimeout(() => run(url), settleMs));
    },
  };
};

/** Links within the portals stay here, all others open in the phone's browser. */
const useRequestFilter = () => {
  const last = useRef<string>(undefined);
  return (url: string): boolean => {
    if (!portalOf(url)) {
      links.open(url).catch(() => undefined);
      return false;
    }
    const isRepeated = url === last.current;
    last.current = isRepeated ? undefined : url;
    return !isRepeated;
  };
};

const readRecord = (text: string): Record<string, unknown> => {
  try {
    return (JSON.parse(text) ?? {}) as Record<string, unknown>;
  } catch {
    return {};
  }
};

interface Props {
  address: string;
  screenToNavigate?: ScreenToNavigate;
  /** The account portal knows the person: the console comes next. */
  onAccount: () => void;
  /** The services didn't take the person that the page has signed in. */
  onRefused: () => void;
  /** Begins anew on the sign-in page. */
  onRestart: () => void;
}

/** One visit to a portal, from its first page on. */
export const PortalVisit = ({ address, screenToNavigate, onAccount, onRefused, onRestart }: Props) => {
  const dispatch = useAppDispatch();
  const userAgent = useAppSelector((state) => state.loginReducer.userAgent) ?? '';
  const patience = usePatience();
  const [isSigningIn, setIsSigningIn] = useState(false);
  const { view, isPrepared, onPrepared, onPage } = usePageScripts(address);
  const mayRequest = useRequestFilter();

  const signIn = async (token: string): Promise<void> => {
    setIsSigningIn(true);
    const isTaken = await dispatch(pickUpToken(token, screenToNavigate)).catch(() => false);
    setIsSigningIn(false);
    if (!isTaken) onRefused();
  };
  const receive = ({ data, url }: WebMessage): void => {
    const portal = portalOf(url);
    if (!portal) return;
    if (data === PageMessage.prepared) return onPrepared(url);
    if (!isPrepared(url)) return;
    patience.onAnswer();
    if (data === PageMessage.signedInToAccount && portal === 'account') return onAccount();
    const token = portal === 'identity' ? undefined : readRecord(data).access_token;
    if (typeof token === 'string' && token && !authorizationManager.jwtToken && !isSigningIn)
      void signIn(token);
  };
  if (patience.state === 'failed') return <LoadFailed onRetry={onRestart} />;
  return (
    <View style={styles.page}>
      <WebView
        ref={view}
        testID={testProperties('webPageView').testID ?? ''}
        address={address}
        userAgent={`${userAgent} ${WebViewConstants.WV_USER_AGENT}/${applicationInfo.version}`.trim()}
        onRequest={mayRequest}
        onMessage={receive}
        onNavigation={({ url, loading }) => {
          if (loading || !portalOf(url)) return;
          if (isSignedOutAddress(url)) onRestart();
          else onPage(url);
        }}
        onLoadEnd={patience.onArrival}
        onLoadError={patience.giveUp}
      />
      {(patience.state === 'waiting' || isSigningIn) && (
        <View style={styles.cover}>
          <Loading />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.dashboardBackground },
});

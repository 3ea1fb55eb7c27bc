import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '../../components/screen/LoadFailed';
import { Loading } from '../../components/screen/Loading';
import { useIsHere } from '../../components/screen/useIsHere';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { openLink } from '../../components/toast/openLink';
import { WebViewConstants } from '../../core/config/WebViewConstants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { isAtConsole, isSender } from '../../core/session/sessionReducer';
import { currentStore } from '../../core/store/currentStore';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { createTurns } from '../../core/utils/createTurns';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { WebView } from '../../platform/views/WebView';
import type { WebMessage, WebNavigation } from '../../platform/views/WebView.types';
import { ProblemDialog } from '../kit/ProblemDialog';
import { isValidToken } from '../shared/sessionExpiration';
import type { ScreenToNavigate } from '../types';
import { forgetPortals, leavePortals } from './leavePortals';
import { WebViewMessage } from './pageScripts';
import { openHome, pickUpToken } from './pickUpToken';
import { type Portal, portalOf } from './portalPages';
import { detectWrongUrl } from './PortalSignOut';
import { usePageScripts } from './usePageScripts';
import { usePatience } from './usePatience';
import { usePortalFiles } from './usePortalFiles';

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

const beginVisit = createTurns();

/** The page may notice before the phone that a sender's identity is over. Then they have signed in there. */
const hasSignedInAnew = async (token: string): Promise<boolean> =>
  token !== authorizationManager.jwtToken && isSender(currentStore.getState()) && !(await isValidToken());

/** Signs in the person of the page, unless they are already or about to be, or have left the page meanwhile. */
const useSignIn = ({ screenToNavigate, onRefused }: Props, isSignIn: boolean) => {
  const dispatch = useAppDispatch();
  const isHere = useIsHere();
  const [isLastVisit] = useState(beginVisit);
  const [isSigningIn, setIsSigningIn] = useState(false);
  /** The page has done its part: what got lost behind it is tried again, and nobody types anything anew. */
  const [lostToken, setLostToken] = useState<string>();
  const isUnderWay = useRef(false);
  /** A later visit has begun on emptied pages: whoever signs in there keeps what is theirs. */
  const leavePages = () => void (isLastVisit() && attempt('PORTAL', () => dispatch(leavePortals())));
  const pickUp = async (token: string): Promise<void> => {
    setLostToken(undefined);
    const visit = { screenToNavigate, isWanted: isHere };
    const outcome = await dispatch(pickUpToken(token, visit)).catch(() => 'failed' as const);
    if (outcome === 'signedIn') {
      dispatch(openHome(screenToNavigate));
      return setIsSigningIn(!isAtConsole(currentStore.getState()));
    }
    if (!isHere()) return leavePages();
    if (outcome === 'noReply') return setLostToken(token);
    leavePages();
    return onRefused();
  };
  const signIn = async (token: unknown): Promise<void> => {
    if (typeof token !== 'string' || !token) return;
    const isNew = isSignIn || (await hasSignedInAnew(token));
    if (!isNew || isUnderWay.current) return;
    isUnderWay.current = true;
    setIsSigningIn(true);
    void pickUp(token);
  };
  return { isSigningIn, signIn, lostToken, pickUp };
};

/** A person who has signed in on the page, or a file that it offers. */
type PageRecord = Partial<Record<'access_token' | 'type' | 'name' | 'attachmentId', unknown>>;

const readRecord = (text: string): PageRecord => {
  try {
    return (JSON.parse(text) ?? {}) as PageRecord;
  } catch {
    return {};
  }
};

/** Many people sign in on a page of their company, on any host. A sender's links elsewhere open in the phone's browser. */
const mayShow = (url: string): boolean => {
  if (portalOf(url)) return true;
  if (!isSender(currentStore.getState())) return /^https?:/.test(url);
  openLink(url);
  return false;
};

/** One visit to a portal, from its first page on. */
export const PortalVisit = (props: Props) => {
  const { address, onAccount, onRestart } = props;
  const patience = usePatience();
  // Somebody who only receives alerts signs in there, too. A session on the console that ends meanwhile changes nothing.
  const [isSignIn] = useState(!useAppSelector(isSender));
  const { view, ...scripts } = usePageScripts(address, isSignIn);
  const files = usePortalFiles(address);
  const { isSigningIn, signIn, lostToken, pickUp } = useSignIn(props, isSignIn);

  const hear = (portal: Portal, data: string): void => {
    if (data === WebViewMessage.signedInToAccount && portal === 'account') return onAccount();
    if (data === WebViewMessage.download) return files.onShownFile();
    const { access_token: token, type, name, attachmentId } = readRecord(data);
    if (type === 'file') return files.onAttachment(name, attachmentId);
    if (portal !== 'identity') void signIn(token);
  };
  const onMessage = ({ data, url }: WebMessage): void => {
    const portal = portalOf(url);
    if (!portal) return;
    if (data === WebViewMessage.prepared) {
      if (isSignIn) void attempt('PORTAL', forgetPortals);
      return scripts.onPrepared(url);
    }
    if (!scripts.isPrepared(url)) return;
    patience.onAnswer();
    hear(portal, data);
  };
  const mayRequest = (url: string): boolean => {
    if (!url.startsWith('blob:')) return mayShow(url);
    // The page has put a file together itself.
    files.onShownFile();
    return false;
  };
  const onNavigation = ({ url, loading }: WebNavigation): void => {
    if (loading) return;
    // Nothing that a company's page says is heard: that it shows is enough.
    if (!portalOf(url)) return patience.onAnswer();
    if (detectWrongUrl(url)) return onRestart();
    files.onPage(url);
    scripts.onPage(url);
  };

  if (patience.state === 'failed') return <LoadFailed goesOn onRetry={onRestart} />;
  return (
    <View style={styles.page}>
      <WebView
        ref={view}
        testID={testProperties('webPageView').testID ?? ''}
        address={address}
        agentName={`${WebViewConstants.WV_USER_AGENT}/${applicationInfo.version}`}
        onRequest={mayRequest}
        onLink={openLink}
        downloadTexts={[localeStrings.downloading, localeStrings.fileForbiddenTitle]}
        onMessage={onMessage}
        onNavigation={onNavigation}
        onFileDownload={files.onReport}
        onLoadEnd={patience.onArrival}
        onLoadError={patience.giveUp}
      />
      {(patience.state === 'waiting' || isSigningIn) && (
        <View style={styles.cover}>
          <Loading />
        </View>
      )}
      {lostToken && <ProblemDialog problem="noReply" onClose={() => void pickUp(lostToken)} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.dashboardBackground },
});

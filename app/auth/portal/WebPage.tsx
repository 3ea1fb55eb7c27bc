import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { Loading } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { AppConfig } from '../../core/config/AppConfig';
import { ExternalLinks } from '../../core/config/deploymentSettings';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { session } from '../../core/session/session';
import { isSender, isSignedIn } from '../../core/session/sessionReducer';
import { hideToolbar, showToolbar } from '../../core/store/appReducer';
import { featureManager } from '../../core/store/featureManager';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { attempt } from '../../core/utils/attempt';
import { isBeforeAndroid10 } from '../../platform/device/isBeforeAndroid10';
import { cookies } from '../../platform/storage/cookies';
import { ProblemDialog } from '../kit/ProblemDialog';
import { SessionEndedDialog } from '../session/SessionEndedDialog';
import type { WebPageParams } from '../types';
import { resumeLeavingPortals } from './leavePortals';
import { PlainPage } from './PlainPage';
import { signInPage, type Stage } from './portalPage';
import { portalOf } from './portalPages';
import { PortalVisit } from './PortalVisit';
import { leaveWebPage, WebPageHeader } from './WebPageHeader';

/** The page to open: a tab of the console, the page that the caller names, or the brand's sign-in. */
const usePortalPage = ({ URL: wanted, webview_tab: tab }: WebPageParams, stage: Stage) => {
  const signIn = useAppSelector((state) => signInPage(state, stage));
  const isNamed = !tab && !featureManager.IsArdenixApp;
  const page = isNamed ? wanted : signIn && signIn + (tab ?? '');
  return page !== undefined && portalOf(page) ? page : undefined;
};

/** On a small phone the keyboard leaves a form little room: the tab bar gives way. */
const useKeyboardRoom = (): void => {
  const dispatch = useAppDispatch();
  const hasBar = useAppSelector(isSignedIn);
  useEffect(() => {
    if (!hasBar) return undefined;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => dispatch(hideToolbar())),
      Keyboard.addListener('keyboardDidHide', () => dispatch(showToolbar())),
    ];
    return () => {
      listeners.forEach((listener) => listener.remove());
      // The keyboard goes after the page: nobody here hears of it.
      dispatch(showToolbar());
    };
  }, [dispatch, hasBar]);
};

/**
 * Somebody may have signed in on the pages and left before the application knew them, or it was closed before the pages
 * had ended their session: the next person would be taken for them.
 */
const useNobodysPages = (): boolean => {
  const dispatch = useAppDispatch();
  const isLeaving = useAppSelector((state) => state.loginReducer.portalsToLeave.length > 0);
  const [state, setState] = useState<'unasked' | 'left' | 'ready'>(
    session.current.who === 'sender' ? 'ready' : 'unasked',
  );
  useEffect(() => {
    if (state === 'unasked')
      void attempt('PORTAL', () => dispatch(resumeLeavingPortals())).then(() => setState('left'));
    if (state === 'left' && !isLeaving)
      void attempt('PORTAL', cookies.clearAll).then(() => setState('ready'));
  }, [dispatch, state, isLeaving]);
  return state === 'ready' && !isLeaving;
};

/** The portal, as often as somebody has to begin there anew. */
const Portal = (props: WebPageParams) => {
  const [stage, setStage] = useState<Stage>('account');
  const [visit, setVisit] = useState(0);
  const [isRefused, setIsRefused] = useState(false);
  const page = usePortalPage(props, stage);
  const areReady = useNobodysPages();
  useKeyboardRoom();
  useEffect(() => {
    if (!page) leaveWebPage();
  }, [page]);
  const restart = () => {
    setStage('account');
    setVisit(visit + 1);
  };
  const tellRefusal = () => {
    setIsRefused(true);
    restart();
  };
  return (
    <>
      {!areReady || !page ? (
        <Loading />
      ) : (
        <PortalVisit
          key={`${stage}${visit}`}
          address={page}
          screenToNavigate={props.screenToNavigate}
          onAccount={() => setStage('console')}
          onRefused={tellRefusal}
          onRestart={restart}
        />
      )}
      <ProblemDialog problem={isRefused ? 'failed' : undefined} onClose={() => setIsRefused(false)} />
    </>
  );
};

const isForReading = ({ URL: address, webview_login: isPortal }: WebPageParams): boolean =>
  featureManager.IsArdenixApp ? Object.values(ExternalLinks).includes(address ?? '') : !isPortal;

type Props = ScreenProps<'ArdenixWebChannel' | 'SenderDashboardWeb'>;

/** Web pages inside the application: the portals, in which people sign in and senders work, and pages to read. */
export const WebPage = (props: Props) => {
  const isPlain = isForReading(props);
  const isAtWork = useAppSelector(isSender);
  // The service may tell it only when the page is open.
  const mayRegister = useAppSelector(
    ({ vynReducer }) => props.ALLOW_SIGNUP ?? vynReducer.clientContext.allowSignUp,
  );
  const isDevelopers = AppConfig.DevBuild && featureManager.IsArdenixApp;
  const [visit, setVisit] = useState(0);
  return (
    // Newer web views make room for the keyboard themselves.
    <AboveKeyboard enabled={isBeforeAndroid10()} style={styles.screen}>
      {isPlain || !isAtWork || isDevelopers ? (
        <WebPageHeader
          title={props.TITLE}
          isPlain={isPlain}
          mayRegister={mayRegister}
          screenToNavigate={props.screenToNavigate}
        />
      ) : null}
      {isPlain ? (
        <PlainPage key={visit} address={props.URL ?? ''} onRetry={() => setVisit(visit + 1)} />
      ) : (
        <Portal {...props} />
      )}
      {props.sessionExpired === true && (
        <SessionEndedDialog onClose={() => props.navigation.setParams({ sessionExpired: false })} />
      )}
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.dashboardBackground } });

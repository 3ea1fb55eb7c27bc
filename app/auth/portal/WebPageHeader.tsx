import { StyleSheet } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { HeaderRow } from '../../components/screen/HeaderRow';
import { Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { AppConfig } from '../../core/config/AppConfig';
import { navigationRef } from '../../core/navigation/dispatchNavigation';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { session } from '../../core/session/session';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import type { ScreenToNavigate } from '../types';
import { goBackTo } from './goBackTo';

/** Back to where the person comes from. The portal's sign-in may be the only screen: then to the brand's own one. */
export const leaveWebPage = (screenToNavigate?: ScreenToNavigate): void => {
  if (navigationRef.canGoBack()) return navigation.goBack();
  if (session.current.who !== 'nobody')
    return screenToNavigate ? goBackTo(screenToNavigate) : navigation.resetRootToTabBar();
  return featureManager.IsHVApp
    ? navigation.resetRootToLogin(screenNames.RequestVerificationCode, { screenToNavigate })
    : navigation.resetRootToLogin(undefined, { screenToNavigate });
};

const register = (): void => navigation.resetRootToLogin(screenNames.ArdenixRegistration);

const RegisterLink = ({ text }: { text: string }) =>
  screenRegistry.find(screenNames.ArdenixRegistration) ? (
    <Text kind="badge" color="primary" id="txtRegister" style={styles.link} onPress={register}>
      {text}
    </Text>
  ) : null;

interface HeaderLinkProps {
  /** The ends of the automation ids: the words stand in what is pressed. */
  ids: readonly [link: string, words: string];
  text: string;
  onPress: () => void;
}

const HeaderLink = ({ ids, text, onPress }: HeaderLinkProps) => (
  <Touchable {...testProperties(`btn${ids[0]}`, true)} role="link" style={styles.link} onPress={onPress}>
    <Text kind="badge" color="primary" id={`txt${ids[1]}`}>
      {localeStrings.inCapitals(text)}
    </Text>
  </Touchable>
);

const ExitLink = ({ screenToNavigate }: Pick<Props, 'screenToNavigate'>) => (
  <HeaderLink
    ids={['ArdenixWebPageExitFromSettings', 'WebPageExitFromSettings']}
    text={localeStrings.exitText}
    onPress={() => leaveWebPage(screenToNavigate)}
  />
);

const openDeveloperMenu = (): void => navigation.resetRootToLogin(screenNames.DevelopmentMenu);

const HubLink = () => (
  <HeaderLink
    ids={['ArdenixWebPageExit', 'WebPageExit']}
    text={localeStrings.toHubMenuText}
    onPress={openDeveloperMenu}
  />
);

interface Props {
  title?: string;
  /** A page to read, not a portal. */
  isPlain: boolean;
  mayRegister?: boolean;
  /** Stays known on the way through other sign-in screens. */
  screenToNavigate?: ScreenToNavigate;
}

const Start = ({ isPlain, mayRegister, screenToNavigate }: Props) => {
  // Who is signed in already goes back to where they come from.
  const isNew = !isPlain && session.current.who === 'nobody';
  if (isNew && featureManager.IsArdenixApp)
    return navigation.previousScreen === screenNames.ArdenixRegisterSuccess ? null : (
      <RegisterLink text={localeStrings.notAUserShortText} />
    );
  if (isPlain || !featureManager.IsVynApp) return <ExitLink screenToNavigate={screenToNavigate} />;
  return isNew && mayRegister ? (
    <RegisterLink text={localeStrings.inCapitals(localeStrings.registerText)} />
  ) : null;
};

const End = ({ isPlain, screenToNavigate }: Props) => {
  if (isPlain) return null;
  if (featureManager.IsVynApp) return <ExitLink screenToNavigate={screenToNavigate} />;
  const isHubOffered = featureManager.IsArdenixApp && AppConfig.DevBuild;
  return isHubOffered && navigation.previousScreen !== screenNames.ArdenixRegisterSuccess ? (
    <HubLink />
  ) : null;
};

export const WebPageHeader = (props: Props) => (
  <HeaderRow sides="links" start={<Start {...props} />} end={<End {...props} />}>
    <Text kind="heading" numberOfLines={2} style={styles.title}>
      {props.title}
    </Text>
  </HeaderRow>
);

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  link: { padding: Padding.Medium },
});

/*
 * Draws the app's version and, below it, a row of legal links. The brand decides where the first
 * and the last link lead; the middle one is the same for both. Each link carries its target screen
 * and parameters, so the row needs no knowledge of the kinds of page and just hands them to the
 * navigation.
 */
import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '../../components/buttons/Touchable';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { ExternalLinks } from '../../core/config/deploymentSettings';
import type { AnyParams, ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { deviceLocale } from '../../platform/device/deviceLocale';

/**
 * The texts take their own width first, and the shares divide the rest: with 80 left over, shares
 * of 3, 2 and 3 add 30, 20 and 30.
 */
interface LegalLink {
  /** End of the automation ids. */
  id: string;
  /**
   * The words of the link; the title of the opened page is set apart from it in the parameters and
   * may differ.
   */
  text: string;
  /** Share of the room that the texts leave. */
  share: number;
  screen: ScreenName;
  params: AnyParams;
}

/**
 * Gives the screen and parameters of a web page, to be spread into a link.
 */
const page = (url: string, title: string) => ({
  screen: screenNames.Web,
  params: { [Constants.URL_KEY]: url, [Constants.TITLE_KEY]: title },
});

/**
 * The terms are a PDF, so they open in the document screen and not in the web one. As a function
 * it reads the title at each call, in the language of that moment.
 */
const travellersTerms = () => ({
  screen: screenNames.ViewView,
  params: {
    title: localeStrings.termsAndConditionsText,
    fileType: 'pdf',
    filePath: ExternalLinks.VynTermsAndConditions,
  },
});

/** What the brand has to tell before anybody signs in. */
const legalLinks = (): LegalLink[] => {
  const isVyn = featureManager.IsVynApp;
  return [
    {
      id: 'PrivacyStatement',
      share: 3,
      text: isVyn ? localeStrings.privacyPolicyText : localeStrings.privacyStatementText,
      ...(isVyn
        ? page(ExternalLinks.VynPrivacyPolicy, localeStrings.privacyPolicyText)
        : page(ExternalLinks.Privacy, localeStrings.privacyText)),
    },
    {
      id: 'DSAR',
      share: 2,
      text: localeStrings.dsarText,
      ...page(ExternalLinks.EUPrivacy, localeStrings.dataSubjectText),
    },
    {
      id: 'CopyrightNotice',
      share: 3,
      text: isVyn ? localeStrings.termsAndConditionsText : localeStrings.copyrightNoticeText,
      ...(isVyn ? travellersTerms() : page(ExternalLinks.CopyRight, localeStrings.copyrightText)),
    },
  ];
};

/**
 * It has no props, so a new render of the page, as at each typed letter, doesn't draw it again.
 */
export const VersionView = memo(function VersionView() {
  const { version } = applicationInfo;
  // Only right-to-left languages get the translated word; elsewhere a version 4.1.0 reads "Version
  // 4.1.0".
  return (
    <Text kind="caption" id="txtVersionNumber" style={styles.centred}>
      {deviceLocale.isRTL ? `${localeStrings.appVersionText} ${version}` : `Version ${version}`}
    </Text>
  );
});

/**
 * Both go on unchanged to the row of links; the version needs neither.
 */
interface Props {
  navigation: Pick<ScreenNavigation, 'navigate'>;
  automationId: string;
}

/** The legal pages, one press away from every entry of the sign-in. */
export const FooterPrivacyView = ({ navigation, automationId }: Props) => (
  <View style={styles.row}>
    {legalLinks().map(({ id, text, share, screen, params }, index) => (
      <Fragment key={id}>
        {index > 0 ? <View style={styles.divider} /> : null}
        <Touchable
          {...testProperties(`btn${automationId}${id}`, true)}
          role="link"
          // A long text gets its room first: in Arabic the middle one is the longest.
          style={{ flexGrow: share, flexShrink: 1 }}
          onPress={() => navigation.navigate(screen, params)}
        >
          <Text
            kind="caption"
            id={`lnk${automationId}${id}`}
            color="primary"
            numberOfLines={2}
            style={styles.centred}
          >
            {text}
          </Text>
        </Touchable>
      </Fragment>
    ))}
  </View>
);

/** What stands at the bottom of every entry. */
export const SignInFooter = (props: Props) => (
  <>
    <VersionView />
    <FooterPrivacyView {...props} />
  </>
);

/**
 * The row has a fixed height, and its links are held to two lines each.
 */
const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    height: 45,
    marginHorizontal: Margin.Small,
  },
  divider: {
    width: 1,
    height: 15,
    marginHorizontal: Padding.Tiny,
    backgroundColor: Colors.grayEntryBase,
  },
});

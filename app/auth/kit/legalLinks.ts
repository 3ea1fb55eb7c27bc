import { Constants } from '../../core/config/Constants';
import { ExternalLinks } from '../../core/config/ExternalLinks';
import type { RouteParams } from '../../core/navigation/ScreenEntry';
import { type ScreenName, screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';

export interface LegalLink {
  /** End of the automation ids. */
  id: string;
  text: string;
  /** Share of the row's width. */
  share: number;
  screen: ScreenName;
  params: RouteParams;
}

const page = (url: string, title: string) => ({
  screen: screenNames.Web,
  params: { [Constants.URL_KEY]: url, [Constants.TITLE_KEY]: title },
});

const travellersTerms = () => ({
  screen: screenNames.ViewView,
  params: {
    title: localeStrings.termsAndConditionsText,
    fileType: 'pdf',
    filePath: ExternalLinks.VynTermsAndConditions,
  },
});

/** What the brand has to tell before anybody signs in. */
export const legalLinks = (): LegalLink[] => {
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

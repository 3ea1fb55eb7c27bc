import { languageList } from './languageList';
import { loadTable } from './localeStrings';
import { en_US } from './tables/en_US';
import type { LocaleTable, TextKey } from './types';

/** Every language shows these in English: the developers' texts, the support's numbers and some newer ones. */
const onlyInEnglish = `
  welcomeText developerMenuTitle developerMenuEnvironmentTitle developerMenuEnvironmentText
  developerMenuFeaturesTitle developerMenuFeaturesText developerHubMenuText developerHubMenuTitle
  showFilterOptionText showSelectAll showInternalConferenceOptionText showVaultelText
  showWeatherText showDeviceIDText showFeedEvents showUpdateAppText showMapAlertDetails
  useMockDataText notificationRangeDev SOSTimerDev SOSMultipleNumberDev CountryIntelDev
  ItinerariesDev toggleStatusON toggleStatusOFF bypassLoginText soundsText halvernProductText
  removeAlertCountPlaceholder unitedStatesTollFreeNumber unitedStatesTollFreeNumberArdenix
  unitedKingdomPhoneNumber tollFreePhoneNumber vynEmailLabelText minPasswordLength notAUserName
  registerAccountVynText toNativeSignInText toDevMenuText toFrontChannelText
  toHubMenuText recentEventTitle recentEventViewMore recentEventNoEventsText in out RIPanicNumberDev
  Ghosting CovidDev CityDev LocationBasedAlerting RIProximityFeed developerMenuVynDevBtnTxt
  developerMenuVynTitle developerMenuVynText CreateItinerary resources cities hotspots
  domesticSituation internationalTravel domesticInfectionMap riskSafetyText riskCalendarText
  riskGettingAroundText typeHere continentNorthAmerica vynAustraliaPhoneNumber
  vynUnitedKingdomPhoneNumber vynNorthAmericaPhoneNumber selectValidTime GeofenceBoundary
  travelAwarenessTraining enterWorkEmailAddressText enterVerificationTextVyn outbound inbound
`.split(/\s+/);

const translatable = Object.keys(en_US).filter(
  (key) => !onlyInEnglish.includes(key) && !/^countryCodeName(AC|BQ|CW|EI)$/.test(key),
);

/** Two of them on one screen must not read alike. */
const different: TextKey[][] = [
  ['confirmText', 'back'],
  ['nextCapsText', 'checkOutCapsText'],
  ['cancel', 'discardText'],
  ['recentSearchesText', 'placesOfInterestText'],
  ['profile', 'personalDetails', 'deviceDetails'],
  ['Advisory', 'Watch', 'Warning'],
];

// What the code fills in, and where it cuts a text.
const tokens = (text: string) => (text.match(/\{\d\}|\/\/(1:00 pm|MM-DD-YYYY)\/\//g) ?? []).sort().join();

const faultOf = (key: string, text: string): string | undefined => {
  const english = en_US[key as TextKey];
  if (english === undefined) return 'is no key of the catalog';
  if (!text.trim() || text.includes('\n')) return 'is empty or has a line break';
  if (tokens(text) !== tokens(english)) return `needs the tokens of "${english}"`;
  if (/At$/.test(key) && /[[\]]/.test(text)) return 'has a square bracket';
  if (/ {2}/.test(text)) return 'has two blanks in a row';
  if (text.endsWith(' ') !== english.endsWith(' ')) return 'differs from English in the blank at its end';
  return undefined;
};

/** The sentence beside the registration's check box: words, link, words, link, words. */
const linkFault = (texts: Record<TextKey, string>): string | undefined => {
  const parts = texts.policiesAcknowledgementText.split('//');
  const found = [texts.termsAndConditionsText, texts.privacyPolicyText].map((link) =>
    parts.flatMap((part, index) => (part.includes(link) ? [index] : [])).join(),
  );
  return found.join(' ') === '1 3' ? undefined : 'policiesAcknowledgementText: needs both links, each once';
};

const faultsOf = (table: LocaleTable): string[] => {
  const texts = { ...en_US, ...table };
  const rows = Object.entries(table).map(([key, text]) => [key, faultOf(key, text)]);
  return [
    ...rows.filter(([, fault]) => fault).map((row) => row.join(': ')),
    ...different
      .filter((keys) => new Set(keys.map((key) => texts[key])).size < keys.length)
      .map((keys) => `${keys.join(', ')}: read alike`),
    ...[linkFault(texts)].filter((fault) => fault !== undefined),
  ];
};

const locales = languageList.map((entry) => entry.localeCode).filter((locale) => !locale.startsWith('en'));

it.each(locales)('table %s', async (locale) => {
  const table = await loadTable(locale);
  expect(faultsOf(table)).toEqual([]);
  // A new text needs its translations, else a screen speaks two languages.
  expect(translatable.filter((key) => !Object.hasOwn(table, key))).toEqual([]);
});

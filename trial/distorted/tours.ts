import { invitations } from '../../services/data/workspaces';
import type { Visitor } from './visitor';

/** Who goes on a tour, as the phone keeps them. */
export const visitors = {
  sam: {
    brand: 'halvern',
    address: 'sam@acme.test',
    consoleUser: 'sam',
    stored: { LOGIN_TYPE: 'INITIATOR' },
  },
  ann: { brand: 'halvern', address: 'ann@acme.test', consoleUser: 'ann' },
  /** Has signed in by a code: without an identity, and so without risk intelligence. */
  tom: { brand: 'halvern', address: 'ann@acme.test' },
  mia: { brand: 'ardenix', address: 'mia@ardenix.test', consoleUser: 'mia', workspace: 'ardenix' },
  leo: {
    brand: 'farovia',
    address: 'leo@farovia.test',
    consoleUser: 'leo',
    workspace: 'farovia',
    stored: { INVITATION_CODE_INFO: JSON.stringify(invitations[0]?.info), VYN_USER_CONTACT_ID: 'c-51' },
  },
} as const;

type Walk = (visitor: Visitor) => Promise<void>;

export interface Tour {
  /** Nobody: signs in on the way. */
  who?: keyof typeof visitors;
  walk: Walk;
  /** Here the answers to the requests of the start are distorted, too. */
  isStart?: boolean;
}

const openMenu: Walk = ({ tap }) => tap('imgBottomNavHamburger');

const searchFor =
  (text: string): Walk =>
  async ({ tap, type, tapFirst }) => {
    await tap('btnDashboardSearch');
    await tap('inpLocationSearchBar');
    await type('inpLocationSearchBar', text);
    await tapFirst('conLocationSearchResult');
  };

const readCountry: Walk = async (visitor) => {
  await searchFor('France')(visitor);
  await visitor.tapFirst('txtCountryRisks');
  await visitor.tap('btnRiskDetailsExit');
  await visitor.tap('concovidCardCard');
  await visitor.tap('btnCovidDetailsExit');
  await visitor.tap('conRecentEvents0');
};

const answerAlert: Walk = async ({ tap, tapFirst }) => {
  await tap('imgBottomNavInbox');
  await tapFirst('conAlert');
  await tap('btnReplyButton');
  await tapFirst('grpAlertResponse');
  await tap('btnConfirm');
};

const openFile: Walk = async ({ tap, tapFirst }) => {
  await tap('imgBottomNavInbox');
  await tapFirst('conAlert');
  await tapFirst('conAlertAttachmentItem');
};

const readEvent: Walk = async ({ openMenu: open, tapFirst, tap }) => {
  await open('EventFeed');
  await tapFirst('conEvent');
  await tap('btnSeeSource');
};

const readCommunityEvent: Walk = async ({ tap, tapFirst }) => {
  await tap('imgBottomNavInbox');
  await tapFirst('conEvent');
};

const lookThroughSettings: Walk = async ({ page, openMenu: open, tap, press }) => {
  await open('AppSettings');
  for (const row of ['SwitchAccount', 'NotificationSettings', 'Subscriptions', 'Language']) {
    await tap(`txt${row}Item`, 700);
    await press(page.locator('[data-testid*="Back"]').filter({ visible: true }).last(), 700);
  }
};

const editProfile: Walk = async ({ openMenu: open, tap }) => {
  await open('AppSettings');
  await tap('btnEditProfileButton');
};

const openTrip: Walk = async ({ openMenu: open, tapFirst }) => {
  await open('TRAVEL');
  await tapFirst('handleItemPressTravelItem');
};

const planFlight: Walk = async ({ page, openMenu: open, press, rest }) => {
  await open('TRAVEL');
  await press(page.getByText('NEW TRIP', { exact: true }).filter({ visible: true }).last());
  await press(page.locator('[data-testid$="createItineraryNavigation"]').filter({ hasText: 'FLIGHT' }));
  for (const label of [/Airline/i, /Departure Airport|From/i]) {
    await press(page.getByRole('button', { name: label }).first());
    const search = page.getByPlaceholder('Search...').last();
    if (await press(search)) await search.pressSequentially('lon');
    await page.waitForTimeout(1100);
    await rest();
    await page.keyboard.press('Escape');
  }
};

const checkIn: Walk = async ({ tap }) => {
  for (const button of ['btnMapCardCheckIn', 'btnNEXT', 'btnConfirmCheckIn', 'btnOK']) await tap(button);
};

const findPlace: Walk = async ({ tap, type }) => {
  await tap('btnMapCardCheckIn');
  await tap('inpSearchLocationBarDefault');
  await type('inpSearchLocationBar', 'Oxford');
  await tap('btnLocation0');
};

const readReport: Walk = async ({ tap }) => {
  for (const button of ['btnMapCardSentrel', 'btnSentrelHistory', 'conSentrelIncidentItem0'])
    await tap(button);
};

const writeReport: Walk = async ({ tap, type }) => {
  await tap('btnMapCardSentrel');
  await tap('btnNEXT');
  await type('inpSentrelIncidentTitle', 'Smoke');
  await type('inpSentrelIncidentDetails', 'Second floor');
  await tap('btnNEXT');
  await tap('btnSEND');
};

const callForHelp: Walk = async ({ find, tap }) => {
  await find('conSOSSlider').press('Enter');
  await tap('btnCONFIRM');
  await tap('btnSOSSelectLocation');
  await tap('btnFR');
  await tap('btnSelectButton');
  await tap('btnSOSSendAlertOnly');
  await tap('btnSOSPanicNumber');
};

const startTimer: Walk = async ({ openMenu: open, tap }) => {
  await open('SOSTimer');
  await tap('txtRecentTimer0');
  await tap('btnSOSTimerSubmit');
};

const signIn: Walk = async ({ page, tap, type }) => {
  await page.goto('/');
  await tap('btnAllowAccess');
  await type('inpWorkspace', 'acme');
  await tap('btnWorkspaceNext');
  await type('inpEmailAddressVerify', 'ann@acme.test');
  await tap('btnRequestCode');
  await tap('btnOK');
  await type('inpEnterVerificationCode', '123456');
  await tap('btnNextButton');
};

export const tours: Record<string, Tour> = {
  'a sender’s home and menu': { who: 'sam', walk: openMenu, isStart: true },
  'home and menu': { who: 'ann', walk: openMenu, isStart: true },
  'a community’s home and menu': { who: 'mia', walk: openMenu, isStart: true },
  'a traveller’s home and menu': { who: 'leo', walk: openMenu, isStart: true },
  'an answer': { who: 'ann', walk: answerAlert },
  'a protected file': { who: 'ann', walk: openFile },
  'an event': { who: 'ann', walk: readEvent },
  'a community event': { who: 'mia', walk: readCommunityEvent },
  'the map': { who: 'sam', walk: ({ openMenu: open }) => open('MAP') },
  'a country': { who: 'ann', walk: readCountry },
  'a traveller’s country': { who: 'leo', walk: readCountry },
  'a city': { who: 'ann', walk: searchFor('Paris') },
  settings: { who: 'ann', walk: lookThroughSettings },
  'a traveller’s settings': { who: 'leo', walk: lookThroughSettings },
  'a profile': { who: 'leo', walk: editProfile },
  'booked trips': { who: 'sam', walk: openTrip },
  'own trips': { who: 'leo', walk: openTrip },
  'a new trip': { who: 'leo', walk: planFlight },
  'a check-in': { who: 'ann', walk: checkIn },
  'a place to check in': { who: 'ann', walk: findPlace },
  'old reports': { who: 'ann', walk: readReport },
  'a new report': { who: 'ann', walk: writeReport },
  'an SOS': { who: 'tom', walk: callForHelp },
  'a panic': { who: 'ann', walk: callForHelp },
  'an SOS timer': { who: 'sam', walk: startTimer },
  'a sign-in': { walk: signIn },
};

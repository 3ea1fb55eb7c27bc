/*
 * Texts that run in the portals' pages. Each is the body of a function (see `onlyInPortals`), may be run any number of
 * times in one page, and knows nothing but the names below. What it has to say it posts to the application.
 */

/** What a page tells the application; everything else is a record in JSON. */
export const WebViewMessage = Object.freeze({
  signedOut: 'SIGN_OUT_SUCCESS',
  signedOutOfConsole: 'SIGN_OUT_SUCCESS_FROM_MFE',
  download: 'DOWNLOAD',
  signedInToAccount: 'ARDENIX_ACCOUNT_PORTAL_LOGIN_SUCCESS',
  prepared: 'PAGE_PREPARED',
  /** The page holds no record. */
  nobody: 'undefined',
} as const);

const post = (expression: string): string => `window.ReactNativeWebView.postMessage(String(${expression}));`;
const say = (message: string): string => post(JSON.stringify(message));

/** Where the portals keep the person, and whom to ask to end the session. */
const records = {
  console: { user: "key.startsWith('oidc-user.')", configuration: "key.startsWith('halvern_config')" },
  account: { user: "key.includes('oidc.user')", configuration: "key.startsWith('bridge_config')" },
};
type Portal = keyof typeof records;

const stored = (condition: string): string =>
  `localStorage.getItem(Object.keys(localStorage).find((key) => ${condition}))`;

const postRecord = (portal: Portal): string => post(`${stored(records[portal].user)} ?? undefined`);

/** Looks that the phone gives a page: they also apply to what the page draws later. */
const dress = (css: string): string => `
  const look = document.getElementById('phone-look') ?? document.createElement('style');
  look.id = 'phone-look';
  look.textContent = ${JSON.stringify(css)};
  document.head.append(look);`;

const hidden = (...selectors: string[]): string => `${selectors.join(', ')} { display: none !important; }`;

/** Runs a piece again and again, once for each page. */
const repeat = (name: string, everyMs: number, piece: string): string => `
  if (!window[${JSON.stringify(name)}]) {
    const pass = () => { ${piece} };
    window[${JSON.stringify(name)}] = setInterval(pass, ${everyMs});
    pass();
  }`;

/** Areas of the console that want a large screen. */
const notOnPhones = {
  sections: ['Custom Reports', 'Audit Trail'],
  tiles: ['Permissions', 'Branding', 'Security', 'What’s New in Beta', 'Resource Library'],
  entries: [
    'Alert Options',
    'Division ANI',
    'Call Throttling',
    'Suppressed Alerts',
    'Edit TTS Voices',
    'Edit Pronunciations',
    'Duplicate Filters',
    'Alert Retrieval',
  ],
};

const hideTitled = (title: string, texts: string[], box: string): string => `
  document.querySelectorAll('${title}').forEach((element) => {
    const found = ${JSON.stringify(texts)}.includes(element.textContent.trim()) && ${box};
    if (found) found.style.display = 'none';
  });`;

/** Has the identity service end the session; the page comes back as nobody's. */
const endSession = (portal: Portal): string => `
  const user = JSON.parse(${stored(records[portal].user)} ?? 'null');
  const { Authority = '' } = JSON.parse(${stored(records[portal].configuration)} ?? '{}');
  if (user) {
    const page = location.origin + location.pathname.replace(/\\/$/, '');
    const members = new URLSearchParams({
      id_token_hint: user.id_token,
      post_logout_redirect_uri: page + '/index',
      ${portal === 'console' ? "namespace: location.hostname.split('.')[0]," : ''}
      origin: page,
    });
    localStorage.clear();
    sessionStorage.clear();
    location.href = Authority.replace(/\\/?$/, '/') + 'connect/endsession?' + members;
  }`;

const expireCookies = `
  document.cookie.split('; ').forEach((pair) => {
    document.cookie = pair.split('=')[0] + '=; expires=Thu, 01 Jan 1970 00:00:00 GMT';
  });`;

export const JS = {
  getToken: (): string => postRecord('console'),
  getSelfRegToken: (): string => postRecord('account'),
  getArdenixAccountPortalLoginStatus: (): string => `
    const record = JSON.parse(${stored(records.account.user)} ?? '{}');
    ${post(`record.access_token ? ${JSON.stringify(WebViewMessage.signedInToAccount)} : undefined`)}`,

  /** The console without what the application has itself. */
  setupHtml: (): string => `
    ${dress(
      `${hidden(
        '.halvern-unauth-header',
        '.halvern-unauth-footer',
        '.halvern-header',
        '.halvern-sidebar',
        '.halvern-breadcrumbs',
        '.halvern-hamburger',
        '.halvern-toastr-stack',
        '.halvern-toastr--show',
        '.halvern-footer',
        '#halvern-footer',
      )}
      .halvern-body { padding-top: 0 !important; }
      .halvern-page-container { padding-bottom: 25% !important; }`,
    )}
    ${repeat(
      'phoneTiles',
      1000,
      [
        hideTitled(
          '.halvern-tile__info--title',
          notOnPhones.sections,
          "element.closest('.halvern-tile')?.parentElement",
        ),
        hideTitled('.halvern-tile__info--title', notOnPhones.tiles, "element.closest('.halvern-tile')"),
        hideTitled('.halvern-subtile__title', notOnPhones.entries, "element.closest('.halvern-subtile')"),
      ].join(''),
    )}`,

  /** The sign-in of the account portals, with room below it for the keyboard. */
  setupSelfRegHtml: (): string =>
    dress(
      `${hidden(
        '.halvern-custom-page__right-area',
        '.halvern-organization-title',
        '.halvern-custom-sign-in__remember-me-section',
        '.halvern-lang-dropdown',
        'header',
        'nav',
        '#ProfileManagementPortal-container',
        '[class*="layout_bodyWrapper"]',
      )}
      .halvern-custom-sign-in__form-container::after { content: ""; display: block; width: 100%; height: 130px; }`,
    ),

  /**
   * Before a page is used: it speaks the application's language and holds nobody from before. What it has had to change
   * shows after a new load, and nothing that follows runs until then.
   */
  prepare: (locale: string, isNobodySignedIn: boolean): string => `
    const wanted = ${JSON.stringify(locale)};
    const languages = document.cookie.split('; ').filter((pair) => pair.startsWith('lang='));
    const speaksIt = languages.length > 0 && languages.every((pair) => decodeURIComponent(pair.slice(5)) === wanted);
    if (!speaksIt) {
      const parent = location.hostname.split('.').slice(1).join('.');
      document.cookie = 'lang=; path=/; max-age=0';
      [location.hostname, parent].forEach((domain) => {
        document.cookie = 'lang=' + encodeURIComponent(wanted) + '; path=/; domain=' + domain;
      });
    }
    const isLeftBehind = ${isNobodySignedIn} &&
      Object.keys(localStorage).some((key) => ${records.console.user} || ${records.account.user});
    if (isLeftBehind) { localStorage.clear(); sessionStorage.clear(); }
    ${say(WebViewMessage.prepared)}
    if (!speaksIt || isLeftBehind) { location.reload(); return; }`,

  signOutWithCallBack: (): string =>
    repeat(
      'phoneSignOut',
      500,
      `const isSignedOut = document.querySelector('.halvern-unauth-header') ||
         document.querySelector('header')?.dataset.mobileAlert;
       if (!isSignedOut) { ${endSession('console')} }
       else if (!Object.keys(localStorage).some((key) => ${records.console.user})) {
         ${expireCookies}
         clearInterval(window.phoneSignOut);
         ${say(WebViewMessage.signedOut)}
       }`,
    ),
  signOutWithCallBackArdenix: (): string =>
    repeat(
      'phoneSignOut',
      500,
      `if (${stored(records.console.user)}) { ${endSession('console')} }
       else { clearInterval(window.phoneSignOut); ${say(WebViewMessage.signedOutOfConsole)} }`,
    ),
  /** The portal is signed out where it offers to sign in, whatever its language. */
  signOutFromSelfReg: (): string =>
    repeat(
      'phoneSignOut',
      500,
      `const isSignIn = document.querySelector('.halvern-custom-sign-in__form-container') ||
         [...document.querySelectorAll('button')].some((button) => button.textContent.trim() === 'Sign In');
       if (isSignIn) { clearInterval(window.phoneSignOut); ${say(WebViewMessage.signedOut)} }
       else { ${endSession('account')} }`,
    ),

  /** The phone fetches the file itself when its button is pressed. */
  addVaultelDownloadListener: (): string =>
    repeat(
      'phoneDownload',
      1000,
      `const button = document.querySelector('.halvern-vaultel-download-file__button');
       if (button && !button.phoneListens) {
         button.phoneListens = true;
         button.addEventListener('click', () => { ${say(WebViewMessage.download)} });
       }`,
    ),
} as const;

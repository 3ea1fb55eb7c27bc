// Runs in the page, before the application does. Nothing from outside these functions is there.
import type { Press, Words } from './diary';

/** What the page tells the trial. */
export interface Told {
  at: number;
  /** Who is signed in. */
  account?: string;
  seen?: Words[];
  press?: Omit<Press, 'at' | 'account'>;
}

declare global {
  interface Window {
    tellTrial(told: Told): void;
  }
}

/** A map without streets, which costs nothing to draw, and a network that is there or not as the trial says. */
export const prepareWindow = (): void => {
  const mapStyle = 'data:application/json,{"version":8,"sources":{},"layers":[]}';
  window.phoneBuild = { deployment: { mapStyle } };
  Object.defineProperty(Navigator.prototype, 'onLine', {
    get: () => !sessionStorage.getItem('trial:isOffline'),
  });
  // Without a network no request leaves the phone. The application itself lies on it.
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    if (navigator.onLine) return send.call(this, body);
    return queueMicrotask(() => this.dispatchEvent(new ProgressEvent('error')));
  };
  // A number that is dialled puts the dialer in front.
  if (location.protocol === 'http:') {
    const settings = JSON.parse(localStorage.getItem('phone:settings') ?? '{}') as object;
    localStorage.setItem('phone:settings', JSON.stringify({ ...settings, hasDialer: true }));
  }
};

/** Tells the trial what a person can read, whenever that changes, and what they press. */
export const watchPerson = (): void => {
  // The pages of the portals are frames, and tell nothing of their own.
  if (window.parent !== window || location.protocol !== 'http:') return;
  const byId = (id: string, within: Element | Document = document): HTMLElement[] => [
    ...within.querySelectorAll<HTMLElement>(`[data-testid$=":id/${id}"]`),
  ];
  const isSeen = (element: HTMLElement): boolean => {
    const { top, bottom, width } = element.getBoundingClientRect();
    const isThere = element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    return isThere && width > 0 && bottom > 0 && top < innerHeight && !element.closest('[inert]');
  };
  const see = (id: string, within?: Element) => byId(id, within).find(isSeen);
  // Without the marks that keep two directions of writing apart.
  const textOf = (element?: HTMLElement): string =>
    element?.innerText.replace(/[\u2066-\u2069]/g, '').trim() ?? '';

  const readDialog = (title: HTMLElement): Words => {
    const dialog = title.closest('[role="dialog"]') ?? document.body;
    return {
      kind: 'dialog',
      title: textOf(title),
      text: textOf(see('txtPopupDescription', dialog)),
      lines: textOf(see('txtPopupDescription2', dialog)).split('\n').filter(Boolean),
    };
  };
  const readToast = (): HTMLElement | undefined =>
    [...document.querySelectorAll<HTMLElement>('[role="alert"][aria-live="polite"]')].find(isSeen);
  const placeIds = ['txtSOSLocationLine1', 'txtSOSLocationLine2'];
  const readScreen = (): Words[] => {
    const seen: Words[] = [];
    const add = (kind: Words['kind'], element?: HTMLElement, lines?: string[]) =>
      element && seen.push({ kind, text: textOf(element), lines });
    const dialog = see('txtPopupTitle');
    if (dialog) seen.push(readDialog(dialog));
    add('toast', readToast());
    add('alarm', see('btnSOSSendAlertOnly'), placeIds.map((id) => textOf(see(id))).filter(Boolean));
    add('report', see('conSentrelSuccessMessage'));
    add('refusal', see('txtCheckOutDateError'));
    add('allClear', see('txtNoAlertsCardHeading') ?? see('txtEmptyInbox'));
    add('noEvents', see('txtEmptyEventList'));
    const event = see('txtRiskIntelEventSubtitle');
    const title = textOf(see('txtRiskIntelEventTitle'));
    if (event)
      seen.push({ kind: 'event', title, text: textOf(event), lines: [textOf(see('timeExpireTimeLocal'))] });
    const alert = textOf(see('HeaderTitleWithSubtitle'));
    const reply = see('btnReplySubmitted') ?? see('btnReplyButton');
    if (alert && reply) seen.push({ kind: 'reply', alert, text: textOf(reply) });
    return seen;
  };

  const readAccount = (): string | undefined => JSON.parse(localStorage.getItem('USER_DETAILS') ?? '{}').id;

  let told = '';
  setInterval(() => {
    const state = { account: readAccount(), seen: readScreen() };
    if (JSON.stringify(state) === told) return;
    told = JSON.stringify(state);
    window.tellTrial({ at: Date.now(), ...state });
  }, 150);

  let tappedAt = 0;
  const listen = ({ target, timeStamp }: MouseEvent): void => {
    const pauseMs = timeStamp - tappedAt;
    tappedAt = timeStamp;
    const button = (target as Element).closest<HTMLElement>(
      '[data-testid*=":id/btn"], [data-testid*=":id/grpAlertResponse"]',
    );
    if (!button || button.ariaDisabled === 'true' || button.hasAttribute('disabled')) return;
    const dialog = see('txtPopupTitle');
    const press = {
      id: (button.dataset.testid ?? '').replace(/.*:id\//, ''),
      text: textOf(button),
      pauseMs,
      isSignedIn: localStorage.getItem('IS_LOGGED_IN') === 'true',
      report: textOf(see('txtSentrelIncidentTitle')),
      alert: textOf(byId('HeaderTitleWithSubtitle').find((title) => title.checkVisibility())),
    };
    window.tellTrial({ at: Date.now(), press: { ...press, dialog: dialog && readDialog(dialog) } });
    // Also what looks the same afterwards is told again.
    told = '';
  };
  document.addEventListener('click', listen, true);
};

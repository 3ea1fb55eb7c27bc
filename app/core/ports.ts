import type { UserDetails } from '../auth/types';
import type { ScreenRoute } from './navigation/ScreenEntry';
import type { AppThunk } from './store/types';

/** What `core`, `components` and `localization` call in the feature areas. The start-up fills the table. */
export interface Ports {
  // sign-in
  logout(options?: { hasExpired: boolean }): AppThunk<Promise<void>>;
  /** Takes off the phone what the person before has left there. */
  forgetLastPerson(): Promise<void>;
  /** Tells services and portals of sign-outs that they haven't taken yet. */
  reportSignOuts(): Promise<void>;
  setSessionExpiration(isExpired?: boolean): void;
  checkForExpireSession(): Promise<void>;
  checkPermissions(profile?: UserDetails): Promise<void>;
  restoreInvitationCodeInfo(): Promise<void>;
  restoreSessionInfo(): Promise<void>;
  // alerts
  /** Channel and tap handler; called when the script starts. */
  initPushNotification(): void;
  /** Handlers that also run with the application closed; called when the script starts. */
  initBackgroundHandler(): void;
  subscribeNotifications(): void;
  /** The screen that the tap which has started the application asks for. */
  screenOfTap(): Promise<ScreenRoute | undefined>;
  /** Asks for the alerts that the home screen is about to show. */
  requestInbox(): Promise<void>;
  startGeofencing(): Promise<void>;
  /** The alerts that wait for the person to come into their areas. */
  clearGeofences(): Promise<void>;
  getPushToken(): Promise<void>;
  /** The service speaks to the person in the language of the phone. */
  tellPhone(): void;
  // dashboard and map
  resetMapCamera(keepsZoom: boolean): void;
  showSurroundings(): void;
  showLocationSharingDialog(isVisible: boolean): void;
  callSupport(number: string): void;
  // check-in
  /** The incident report whose photo was being taken when the phone ended the application. */
  findInterruptedReport(): Promise<ScreenRoute | undefined>;
  /** Takes a half-written report off the phone when that is true of its writer. */
  forgetDraft(isGone: (draft: { accountId: string }) => boolean): Promise<void>;
  // safety
  /** Shows the SOS timer that the phone has kept, or that one has ended. */
  restoreTimer(): Promise<void>;
  // risk intelligence
  /** Has another token brought in place of the one that was refused. */
  renewRiskToken(): Promise<void>;
  sendLocation(userId: string, contentKey: string, options: { ghosted: boolean }): Promise<void>;
  changeGhostingLocation(isGhosting: boolean): AppThunk<Promise<void>>;
  // the kit
  /** The phone has no application for a link or a number that was pressed. */
  tellLinkFailed(): void;
  /** Something that was sent has a new fate: the dialog about what hasn't arrived follows, and the notification. */
  tellFates(): AppThunk;
  // all areas
  /** What the phone has woken the application for. */
  runBackgroundWork(taskId: string): Promise<void>;
}

const table: Partial<Ports> = {};

export const fillPorts = (operations: Partial<Ports>): void => {
  Object.assign(table, operations);
};

export const ports = new Proxy({} as Ports, {
  get: (_target, name: string) => {
    const operation = table[name as keyof Ports];
    if (!operation) throw new Error(`Nothing fills the port "${name}"`);
    return operation;
  },
});

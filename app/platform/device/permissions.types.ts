export type PermissionName =
  | 'fineLocation'
  | 'coarseLocation'
  | 'locationWhenInUse'
  | 'locationAlways'
  | 'camera'
  | 'photoLibrary'
  | 'readFiles'
  | 'writeFiles';

/** "denied" can be asked again, "blocked" only in the system's settings. */
export type PermissionAnswer = 'granted' | 'denied' | 'blocked' | 'unavailable';
export type LocationAccuracy = 'full' | 'reduced';

export interface Permissions {
  check(permission: PermissionName): Promise<PermissionAnswer>;
  request(permission: PermissionName): Promise<PermissionAnswer>;
  accuracy(): Promise<LocationAccuracy>;
  requestFullAccuracy(purpose: string): Promise<LocationAccuracy>;
}

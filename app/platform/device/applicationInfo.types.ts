export interface StoreVersion {
  version: string;
  currentVersionReleaseDate?: string;
}

/** What the phone knows about the installed application. The plain values are read once, at load. */
export interface ApplicationInfo {
  readonly os: 'android' | 'ios';
  readonly osVersion: string;
  readonly bundleId: string;
  readonly version: string;
  readonly buildNumber: string;
  osBuildId(): Promise<string>;
  /** What the application store offers; rejects when the look-up fails. */
  storeVersion(identifier: string): Promise<StoreVersion>;
}

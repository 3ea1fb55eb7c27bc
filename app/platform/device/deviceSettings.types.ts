/** Each `open…` ends when the person comes back, where the phone tells. */
export interface DeviceSettings {
  /** Rejects when the switch can't be read. */
  locationServicesOn(): Promise<boolean>;
  openLocationSource(): Promise<void>;
  openDeviceSettings(): Promise<void>;
  openApplicationSettings(): Promise<void>;
  openNotificationSettings(): Promise<void>;
}

/** The location monitor of iOS, which works from the app group's records; does nothing elsewhere. */
export interface NativeLocationMonitor {
  setup(): Promise<void>;
  startMonitoring(): Promise<void>;
  stopMonitoring(): Promise<void>;
}

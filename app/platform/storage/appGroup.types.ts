/** Records shared with the native extensions of iOS; does nothing elsewhere. */
export interface AppGroup {
  write(groupId: string, key: string, value: string, options?: { secret: boolean }): Promise<void>;
}

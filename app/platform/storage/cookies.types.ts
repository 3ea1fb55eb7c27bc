/** The cookies that all web views share. */
export interface Cookies {
  get(url: string): Promise<Record<string, string>>;
  clearAll(): Promise<void>;
}

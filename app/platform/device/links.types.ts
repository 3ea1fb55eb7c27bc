/** Addresses handed to the system: web pages, "tel:", "mailto:", "market:". */
export interface Links {
  canOpen(url: string): Promise<boolean>;
  open(url: string): Promise<void>;
}

/** Addresses handed to the system: web pages, "tel:", "mailto:", "market:". */
export interface Links {
  open(url: string): Promise<void>;
}

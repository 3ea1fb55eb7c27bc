type Headers = Readonly<Record<string, string>>;

/** What the platform keeps of the services' replies on its own account. */
export interface ReplyCache {
  /** Sent with a request, they have it go past what is kept. */
  headersPast: Headers;
  /** The same for services of others. */
  headersPastOthers: Headers;
}

/** What the services get for a request. Without a reply there is none: test the result before reading it. */
export interface ApiResult<Data = unknown> {
  status: number;
  /** The reply's body, of a refusal, too: read it as `Data` after a success only. */
  data?: Data;
  /** After a success: the address that answered in the end. It can hold tokens and stays out of the log. */
  arguments?: string;
  /** The self-service portal's body of a refusal. */
  message?: unknown;
}

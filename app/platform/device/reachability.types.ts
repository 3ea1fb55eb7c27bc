export interface ReachabilityReport {
  isConnected: boolean | null;
}

export interface Reachability {
  /** Reports the current state soon after subscribing, then every change. Returns the remover. */
  subscribe(listener: (report: ReachabilityReport) => void): () => void;
}

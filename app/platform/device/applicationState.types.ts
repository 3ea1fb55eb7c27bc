export type ApplicationStateName = 'active' | 'background' | 'inactive' | 'unknown';

export interface ApplicationState {
  current(): ApplicationStateName;
  /** Reports "active" and "background" on every platform. Returns the remover. */
  subscribe(listener: (state: ApplicationStateName) => void): () => void;
}

export type PushPermission = 'NOT_DETERMINED' | 'DENIED' | 'AUTHORIZED' | 'PROVISIONAL';

/** Every value is a JSON text. */
export interface PushMessage {
  data: { alert?: string; pushPayload?: string };
}

export interface PushMessaging {
  getToken(): Promise<string>;
  permissionStatus(): Promise<PushPermission>;
  requestPermission(): Promise<PushPermission>;
  /** The three registrations return their remover. */
  onTokenRefresh(listener: (token: string) => void): () => void;
  onForegroundMessage(listener: (message: PushMessage) => void): () => void;
  /** Also told of a failure that came before: the phone is registered when the bundle loads. */
  onRegistrationError(listener: (error: Error) => void): () => void;
  /** Set when the bundle loads, before any screen; also runs with the application closed. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
  accuracy?: number | null;
  altitude?: number | null;
  heading?: number | null;
  speed?: number | null;
}

export interface DevicePosition {
  coords: Coordinates;
  timestamp: number;
}

/** code 1: refused, 2: no position, 3: time-out, 5: location services off. */
export interface PositionError {
  code: number;
  message: string;
  /** 1 on a real refusal only, absent on every other failure. */
  PERMISSION_DENIED?: 1;
}

export interface PositionOptions {
  highAccuracy?: boolean;
  /** Milliseconds that a remembered position may be old. */
  maximumAge?: number;
  timeout?: number;
  showLocationDialog?: boolean;
}

export interface PositionWatchOptions {
  intervalMs: number;
}

export interface Position {
  /** Rejects with a `PositionError`. */
  current(options?: PositionOptions): Promise<DevicePosition>;
  currentInBackground(options?: PositionOptions): Promise<Coordinates>;
  /** While the application is in front. Returns the remover. Never asks for the permission. */
  watch(options: PositionWatchOptions, listener: (positions: Coordinates[]) => void): () => void;
}

import type { Device } from '../device';
import type { Engine } from './engine';
import type { Timers } from './timers';

/** What the native modules of one run of the application work with. */
export interface Host {
  device: Device;
  engine: Engine;
  timers: Timers;
  /** An event of the phone, for React Native's listeners. */
  emit(event: string, value?: unknown): void;
  /** An event of an Expo module. */
  emitExpo(module: string, event: string, value: unknown): void;
  /** A function that the script has registered for the phone. */
  call(module: string, method: string, ...values: unknown[]): void;
  /** The system closes the application: the person sees it vanish. */
  end(why: string): void;
}

/** Functions by their names, and values that are there without a call. */
export type ModuleContent = Record<string, unknown>;

export interface Modules {
  /** React Native's own kind: a promise, a value, or callbacks among the parameters. */
  react?: Record<string, ModuleContent>;
  /** In C++, and so called in the script's own turn. */
  direct?: Record<string, ModuleContent>;
  expo?: Record<string, ModuleContent>;
}

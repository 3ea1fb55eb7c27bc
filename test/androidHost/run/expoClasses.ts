type Listener = (value?: unknown) => void;

/** What Expo gives the script to build its modules and objects from. */
class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener): { remove(): void } {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener): void {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string): void {
    this.listeners.delete(event);
  }
  listenerCount(event: string): number {
    return this.listeners.get(event)?.size ?? 0;
  }
  emit(event: string, value?: unknown): void {
    [...(this.listeners.get(event) ?? [])].forEach((listener) => listener(value));
  }
}

export class NativeModule extends EventEmitter {
  readonly __expo_module_name__: string;
  /** Functions of its views; ours have none. */
  readonly ViewPrototypes = {};

  constructor(name: string) {
    super();
    this.__expo_module_name__ = name;
  }
}

export class SharedObject extends EventEmitter {
  release(): void {}
}

class SharedRef extends SharedObject {}

export const expoClasses = { EventEmitter, NativeModule, SharedObject, SharedRef };

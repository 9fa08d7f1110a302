type Listener = (...values: unknown[]) => void;

/** The base classes of Expo's native modules. */
export class EventEmitter {
  private readonly listeners = new Map<string, Listener[]>();

  addListener(name: string, listener: Listener) {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener]);
    return { remove: () => this.removeListener(name, listener) };
  }
  removeListener(name: string, listener: Listener) {
    this.listeners.set(
      name,
      (this.listeners.get(name) ?? []).filter((other) => other !== listener),
    );
  }
  removeAllListeners(name: string) {
    this.listeners.delete(name);
  }
  emit(name: string, ...values: unknown[]) {
    for (const listener of this.listeners.get(name) ?? []) listener(...values);
  }
  listenerCount(name: string) {
    return this.listeners.get(name)?.length ?? 0;
  }
}

export class NativeModule extends EventEmitter {
  removeListeners() {}
}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {}

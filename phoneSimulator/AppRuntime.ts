/** The global object of the app's JavaScript realm. */
export type Realm = typeof globalThis & Record<string, unknown>;

export type LogEntryKind =
  | 'log'
  | 'warning'
  | 'error'
  /** Call of a native module without a mock. */
  | 'call'
  | 'command'
  | 'permission'
  | 'request'
  | 'socket'
  /** A dialog, toast or other element of the system that is shown above the app. */
  | SystemEventName;

export type SystemEventName =
  'alert' | 'browser' | 'calendar' | 'copy' | 'menu' | 'open' | 'share' | 'speech' | 'toast';

/** Connects the mocked native side with the app's JavaScript and the log. */
export interface AppRuntime {
  realm: Realm;
  /** Copies plain values into the app's realm, where checks such as `instanceof Array` would otherwise fail. */
  copyToRealm: (value: unknown) => unknown;
  report: (kind: LogEntryKind, what: unknown) => void;
  /** Emits an event of a native module. */
  emit: (name: string, event?: unknown) => void;
}

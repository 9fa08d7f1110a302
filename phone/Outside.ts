/** What the app's code runs in: JavaScript's globals, and those that React Native looks for. */
export type Realm = typeof globalThis & Record<string, unknown>;

export type EntryKind =
  | 'log'
  | 'warning'
  | 'error'
  /** Calls of native modules that nobody has written an answer for. */
  | 'call'
  | 'command'
  | 'permission'
  | 'request'
  | 'socket'
  /** What the person gets to see besides the app's own views. */
  | Notice;

export type Notice = 'alert' | 'browser' | 'calendar' | 'copy' | 'menu' | 'open' | 'share' | 'speech' | 'toast';

/** How the phone's parts reach the app, and the log. */
export interface Outside {
  realm: Realm;
  /** Plain values from outside become the app's own, which it can tell from others. */
  adopt: (value: unknown) => unknown;
  report: (kind: EntryKind, what: unknown) => void;
  /** An event that a native module sends. */
  emit: (name: string, event?: unknown) => void;
}

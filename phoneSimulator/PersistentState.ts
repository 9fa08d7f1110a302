import type { Notification } from './Device';

/** Everything that survives a restart of the app. Pass it to `startPhone` again to start the same phone. */
export interface PersistentState {
  cookies: Map<string, string>;
  secrets: Map<string, string>;
  stores: Map<string, Map<string, unknown>>;
  /** Local notifications that are displayed. */
  notifications: Notification[];
}

export const createPersistentState = (): PersistentState => ({
  cookies: new Map(),
  secrets: new Map(),
  stores: new Map(),
  notifications: [],
});

export function storeCookies({ cookies }: PersistentState, response: Response) {
  for (const text of response.headers.getSetCookie()) {
    const [pair = '', ...attributes] = text.split(';');
    const name = pair.slice(0, pair.indexOf('='));
    const isGone = attributes.some((attribute) => /max-age=0|expires=.*1970/i.test(attribute));
    if (isGone) cookies.delete(name);
    else cookies.set(name, pair.slice(name.length + 1));
  }
}

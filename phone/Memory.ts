import type { Notification } from './Device';

/** What outlives the app: pass it on to start the same phone again. */
export interface Memory {
  cookies: Map<string, string>;
  secrets: Map<string, string>;
  stores: Map<string, Map<string, unknown>>;
  /** Those that the app has shown itself. */
  notifications: Notification[];
}

export const createMemory = (): Memory => ({
  cookies: new Map(),
  secrets: new Map(),
  stores: new Map(),
  notifications: [],
});

export function keepCookies({ cookies }: Memory, answer: Response) {
  for (const text of answer.headers.getSetCookie()) {
    const [pair = '', ...attributes] = text.split(';');
    const name = pair.slice(0, pair.indexOf('='));
    const isGone = attributes.some((attribute) => /max-age=0|expires=.*1970/i.test(attribute));
    if (isGone) cookies.delete(name);
    else cookies.set(name, pair.slice(name.length + 1));
  }
}

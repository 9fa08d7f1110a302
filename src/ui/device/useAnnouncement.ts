import { useEffect, useRef } from 'react';
import { announce } from '@/platform/announcements';

/** Where several parts of a page fail at once, it is said once. */
const latest = { text: '', time: 0 };
const AT_ONCE = 1000;

/** Says a text that appears by itself, such as an error, to people who listen. */
export function useAnnouncement(text: string | undefined) {
  useEffect(() => {
    if (!text || (text === latest.text && Date.now() - latest.time < AT_ONCE)) return;
    Object.assign(latest, { text, time: Date.now() });
    announce(text);
  }, [text]);
}

interface ChangeOptions {
  /** Somebody has just chosen it, and heard so. */
  isOwnChoice?: boolean;
}

/** Says what a text has become that was there before, such as a price. What the screen opens with is no news. */
export function useChangeAnnouncement(text: string | undefined, { isOwnChoice = false }: ChangeOptions = {}) {
  const known = useRef<string>(undefined);
  useEffect(() => {
    if (!text || text === known.current) return;
    if (known.current && !isOwnChoice) announce(text);
    known.current = text;
  }, [text, isOwnChoice]);
}

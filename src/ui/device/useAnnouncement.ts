import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { announce } from '@/platform/announcements';
import { IsTabInViewContext } from '@/ui/tabs/IsTabInViewContext';

/** Where several parts of a page fail at once, it is said once. */
const latest = { text: '', time: 0 };
const AT_ONCE = 1000;

/** A page that comes back into view asks again for what has failed. */
const TIME_TO_ASK = 500;

/**
 * Says a text that appears by itself, such as an error, to people who listen. On a page or a tab that is drawn out of
 * view it waits until they come there.
 */
export function useAnnouncement(text: string | undefined) {
  const navigation = useContext(NavigationContext);
  const isTabInView = useContext(IsTabInViewContext);
  useEffect(() => {
    if (!text || !isTabInView) return undefined;
    if (!navigation || navigation.isFocused()) return sayOnce(text);
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigation.addListener('focus', () => {
      stop();
      timer = setTimeout(sayOnce, TIME_TO_ASK, text);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [text, navigation, isTabInView]);
}

function sayOnce(text: string) {
  if (text === latest.text && Date.now() - latest.time < AT_ONCE) return;
  Object.assign(latest, { text, time: Date.now() });
  announce(text);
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

import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { announce } from '@/platform/announcements';
import { IsTabInViewContext } from '@/ui/tabs/IsTabInViewContext';

/** Where several parts of a page fail at once, it is said once. */
const lastAnnouncement = { text: '', time: 0 };
const DUPLICATE_INTERVAL = 1000;

/** A page that comes back into view asks again for what has failed. */
const REFETCH_DELAY = 500;

/**
 * Says a text that appears by itself, such as an error, to people who listen. On a page or a tab that is drawn out of
 * view it waits until they come there.
 */
export function useAnnouncement(text: string | undefined) {
  const navigation = useContext(NavigationContext);
  const isTabInView = useContext(IsTabInViewContext);
  useEffect(() => {
    if (!text || !isTabInView) return undefined;
    if (!navigation || navigation.isFocused()) return announceOnce(text);
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigation.addListener('focus', () => {
      stop();
      timer = setTimeout(announceOnce, REFETCH_DELAY, text);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [text, navigation, isTabInView]);
}

function announceOnce(text: string) {
  if (text === lastAnnouncement.text && Date.now() - lastAnnouncement.time < DUPLICATE_INTERVAL) return;
  Object.assign(lastAnnouncement, { text, time: Date.now() });
  announce(text);
}

interface ChangeAnnouncementOptions {
  /** Somebody has just chosen it, and heard so. */
  isChangedByUser?: boolean;
}

/** Says what a text has become that was there before, such as a price. What the screen opens with is no news. */
export function useChangeAnnouncement(
  text: string | undefined,
  { isChangedByUser = false }: ChangeAnnouncementOptions = {},
) {
  const known = useRef<string>(undefined);
  useEffect(() => {
    if (!text || text === known.current) return;
    if (known.current && !isChangedByUser) announce(text);
    known.current = text;
  }, [text, isChangedByUser]);
}

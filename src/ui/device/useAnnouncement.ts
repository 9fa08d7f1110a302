import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { announce } from '@/platform/announcements';
import { IsTabInViewContext } from '@/ui/tabs/IsTabInViewContext';

/** The last announcement. Several parts of a page can fail at once with the same message, which is announced once. */
const lastAnnouncement = { text: '', time: 0 };
const DUPLICATE_INTERVAL = 1000;

/** Delay after a page gets focus. Failed requests are retried on focus, so the message may be gone by then. */
const REFETCH_DELAY = 500;

/**
 * Makes screen readers announce a text that appears by itself, such as an error. On a page or tab that isn't visible,
 * the announcement waits until the user opens it.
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

interface AnnouncementOnChangeOptions {
  /** Whether the user has just chosen the new value, which screen readers have announced already. */
  isChangedByUser?: boolean;
}

/** Makes screen readers announce a text when it changes, such as a price. The first value isn't announced. */
export function useAnnouncementOnChange(
  text: string | undefined,
  { isChangedByUser = false }: AnnouncementOnChangeOptions = {},
) {
  const known = useRef<string>(undefined);
  useEffect(() => {
    if (!text || text === known.current) return;
    if (known.current && !isChangedByUser) announce(text);
    known.current = text;
  }, [text, isChangedByUser]);
}

import { useEffect, useRef } from 'react';
import { announce } from '@/platform/announcements';

interface AnnouncementOptions {
  /** The first text is what the screen opens with: only later ones are news. */
  isNewsFromStart?: boolean;
}

/** Says a text that appears or changes by itself to people who listen. */
export function useAnnouncement(text: string | undefined, { isNewsFromStart = true }: AnnouncementOptions = {}) {
  const isNews = useRef(isNewsFromStart);
  useEffect(() => {
    if (!text) return;
    if (isNews.current) announce(text);
    isNews.current = true;
  }, [text]);
}

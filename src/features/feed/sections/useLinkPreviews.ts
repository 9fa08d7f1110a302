import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LinkPreview } from '@/data/records/activity';
import { fetchFeedOgGet } from '../api/fetchFeedOgGet';
import { getOgActive, isOgScraping, type LinkPreviewState, updateLinkPreviews } from '../rules/linkPreviews';

const TYPING_DEBOUNCE = 200;

/**
 * Fetches a preview for each link in a text while the user edits it. The stored text of an existing post is skipped: it
 * already has its preview, unless the author has removed it.
 */
export function useLinkPreviews(text: string, storedText: string, stored?: LinkPreview) {
  const [previews, setPreviews] = useState<LinkPreviewState[]>(
    stored ? [{ url: stored.url, data: stored, isScraping: false, isDismissed: false }] : [],
  );
  const latest = useRef(previews);
  const scannedText = useRef(storedText);

  const change = (next: LinkPreviewState[]) => {
    latest.current = next;
    setPreviews(next);
  };
  const changeOne = (url: string, changes: Partial<LinkPreviewState>) =>
    change(latest.current.map((preview) => (preview.url === url ? { ...preview, ...changes } : preview)));

  const scan = () => {
    const known = latest.current;
    scannedText.current = text;
    change(updateLinkPreviews(text, known));
    for (const preview of latest.current) if (!known.includes(preview)) scrape(preview.url);
  };
  const scrape = async (url: string) => {
    // Ignore errors: links work without a preview.
    const data = await fetchFeedOgGet({ url }).catch(() => undefined);
    changeOne(url, { data, isScraping: false });
  };

  const scanLatest = useEffectEvent(scan);
  useEffect(() => {
    if (text === scannedText.current) return undefined;
    const timer = setTimeout(() => scanLatest(), TYPING_DEBOUNCE);
    return () => clearTimeout(timer);
  }, [text]);

  const active = getOgActive(previews);
  return {
    og: active?.data,
    isScraping: isOgScraping(previews),
    dismiss: () => active && changeOne(active.url, { isDismissed: true }),
  };
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LinkPreview } from '@/data/records/activity';
import { fetchFeedOgGet } from '../api/fetchFeedOgGet';
import { getOgActive, isOgScraping, type LinkPreviewState, updateLinkPreviews } from '../rules/linkPreviews';

const TYPING_DEBOUNCE = 200;

/**
 * Looks up the links in a text while somebody writes it. The others are about the post as it is stored: nothing is looked up
 * for its text, which has a preview if its writer wanted one.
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
    // A link without a preview is a link all the same.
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

import type { LinkPreview } from '@/data/records/activity';
import { parseMarkdown } from '@/data/texts/markdown/parseMarkdown';

/** A link in a post that is being edited. */
export interface LinkPreviewState {
  url: string;
  /** Whether the preview is still being fetched. */
  isScraping: boolean;
  /** Whether the author has removed the preview. */
  isDismissed: boolean;
  /** Undefined if the page has no preview. */
  data?: LinkPreview;
}

/** Returns the URLs of the links in a text, in order of appearance. */
export const getOgsFromText = (text: string): string[] =>
  parseMarkdown(text).flatMap(({ type, href }) => (type === 'link' && href ? [href] : []));

/** Returns the links of a changed text. Known links keep their previews; new ones have to be fetched. */
export function updateLinkPreviews(text: string, known: LinkPreviewState[]): LinkPreviewState[] {
  const urls = new Set(getOgsFromText(text));
  return [...urls].map(
    (url) => known.find((preview) => preview.url === url) ?? { url, isScraping: true, isDismissed: false },
  );
}

/**
 * Returns the first link that wasn't dismissed. Only its preview can be attached to the post: if it has none, later links
 * aren't used instead.
 */
export const getOgActive = (previews: LinkPreviewState[]) => previews.find(({ isDismissed }) => !isDismissed);

export const isOgScraping = (previews: LinkPreviewState[]) => previews.some(({ isScraping }) => isScraping);

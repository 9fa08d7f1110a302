import type { LinkPreview } from '@/data/records/activity';
import { parseMarkdown } from '@/data/texts/markdown/parseMarkdown';

/** A link of a post that is being written. */
export interface LinkPreviewState {
  url: string;
  /** What the page says about itself is still to come. */
  isScraping: boolean;
  /** The writer doesn't want its card. */
  isDismissed: boolean;
  /** Absent when there is nothing to show. */
  data?: LinkPreview;
}

/** The addresses of the links in a text, in the order in which they stand there. */
export const getOgsFromText = (text: string): string[] =>
  parseMarkdown(text).flatMap(({ type, href }) => (type === 'link' && href ? [href] : []));

/** What is known of the links that the text has now: one that comes back is looked at anew. */
export function updateLinkPreviews(text: string, known: LinkPreviewState[]): LinkPreviewState[] {
  const urls = new Set(getOgsFromText(text));
  return [...urls].map(
    (url) => known.find((preview) => preview.url === url) ?? { url, isScraping: true, isDismissed: false },
  );
}

/** The link whose card goes with the post: the first that its writer has not put away, with or without something to show. */
export const getOgActive = (previews: LinkPreviewState[]) => previews.find(({ isDismissed }) => !isDismissed);

export const isOgScraping = (previews: LinkPreviewState[]) => previews.some(({ isScraping }) => isScraping);

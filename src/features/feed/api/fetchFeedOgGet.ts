import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import type { LinkPreview } from '@/data/records/activity';

/** Fetches the title and image of a web page for its link preview. */
export const fetchFeedOgGet = async ({ url }: { url: string }) =>
  (await fetchJson<{ og?: LinkPreview }>(get('/stream/v1.0/og', { url }))).og;

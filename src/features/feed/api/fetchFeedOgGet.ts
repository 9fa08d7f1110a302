import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import type { LinkPreview } from '@/data/records/activity';

/** What a web page says about itself. */
export const fetchFeedOgGet = async ({ url }: { url: string }) =>
  (await fetchJson<{ og?: LinkPreview }>(get('/stream/v1.0/og', { url }))).og;

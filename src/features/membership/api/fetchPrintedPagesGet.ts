import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import type { PrintedPages } from '@/data/records/printedPages';

export const fetchPrintedPagesGet = ({ membershipId }: { membershipId: Membership['id'] }) =>
  fetchJson<PrintedPages>(get(path`/memberships/v1.2/${membershipId}/printers/pages`));

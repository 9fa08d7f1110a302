import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** The desk's description in another language, as markdown. */
export const fetchDeskTranslation = ({ deskId, locale }: { deskId: string; locale: string }) =>
  plainCall<Translation>(get(path`/desks/v1.1/${deskId}/translation`, { locale }));

import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** The text of a guide in another language, as markdown. */
export const fetchGuideTranslation = ({ guideId, locale }: { guideId: string; locale: string }) =>
  plainCall<Translation>(get(path`/guides/v1.0/${guideId}/translation`, { locale }));

import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** The event's description in another language, as markdown. */
export const fetchEventTranslation = ({ eventId, locale }: { eventId: string; locale: string }) =>
  plainCall<Translation>(get(path`/events/v1.0/${eventId}/translation`, { locale }));

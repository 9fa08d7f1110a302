import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** The room's description in another language, as markdown. */
export const fetchRoomTranslation = ({ locale, roomId }: { locale: string; roomId: string }) =>
  plainCall<Translation>(get(path`/rooms/v1.0/${roomId}/translation`, { locale }));

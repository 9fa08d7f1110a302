import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** What people wrote in a record of one kind, in another language and as markdown. */
export const createTranslationCall =
  (recordsPath: string) =>
  ({ id, locale }: { id: string; locale: string }) =>
    plainCall<Translation>(get(`${recordsPath}${path`/${id}`}/translation`, { locale }));

export const fetchActivityTranslation = createTranslationCall('/activities/v1.0');
export const fetchDeskTranslation = createTranslationCall('/desks/v1.1');
export const fetchEventTranslation = createTranslationCall('/events/v1.0');
export const fetchGuideTranslation = createTranslationCall('/guides/v1.0');
export const fetchOrganizationTranslation = createTranslationCall('/organizations/v1.3');
export const fetchRoomTranslation = createTranslationCall('/rooms/v1.0');

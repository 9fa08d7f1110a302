import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** Creates a function that fetches the translated text of a record, as Markdown. */
export const createTranslationFetcher =
  (recordsPath: string) =>
  ({ id, locale }: { id: string; locale: string }) =>
    fetchJson<Translation>(get(`${recordsPath}${path`/${id}`}/translation`, { locale }));

export const fetchActivityTranslation = createTranslationFetcher('/activities/v1.0');
export const fetchDeskTranslation = createTranslationFetcher('/desks/v1.1');
export const fetchEventTranslation = createTranslationFetcher('/events/v1.0');
export const fetchGuideTranslation = createTranslationFetcher('/guides/v1.0');
export const fetchOrganizationTranslation = createTranslationFetcher('/organizations/v1.3');
export const fetchRoomTranslation = createTranslationFetcher('/rooms/v1.0');

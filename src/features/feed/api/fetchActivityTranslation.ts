import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** The post's text in another language, as markdown. */
export const fetchActivityTranslation = ({ activityId, locale }: { activityId: string; locale: string }) =>
  plainCall<Translation>(get(path`/activities/v1.0/${activityId}/translation`, { locale }));

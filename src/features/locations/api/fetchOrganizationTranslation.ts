import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { Translation } from '@/data/records/translation';

/** The description of a location in another language, as markdown. */
export const fetchOrganizationTranslation = ({ locale, organizationId }: { locale: string; organizationId: string }) =>
  plainCall<Translation>(get(path`/organizations/v1.3/${organizationId}/translation`, { locale }));

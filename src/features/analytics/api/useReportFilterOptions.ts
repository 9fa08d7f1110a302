import { useIntl } from 'react-intl';
import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { Company } from '@/data/records/company';
import type { Room } from '@/data/records/room';
import { getSortedCompanies } from '@/data/selectors/companies';

interface RoomsOrCompaniesArgs {
  choice: 'company' | 'room';
  organizationRef: string;
}

async function fetchRoomsOrCompanies({ choice, organizationRef }: RoomsOrCompaniesArgs) {
  if (choice === 'room') {
    const { rooms } = await fetchJson<{ rooms: Room[] }>(get('/rooms/v1.0', { organizationRef }));
    return getSortedByTitle(rooms);
  }
  const { companies } = await fetchJson<{ companies: Company[] }>(get('/companies/v1.0', { organizationRef }));
  return getSortedCompanies(companies);
}

/**
 * Returns the options of a report's filter for rooms or companies. Until the response arrives, "All" is the only
 * option.
 */
export function useReportFilterOptions(choice: RoomsOrCompaniesArgs['choice'] | undefined, organizationRef: string) {
  const intl = useIntl();
  const { response = [], ...load } = useLatestResponse(fetchRoomsOrCompanies, choice && { choice, organizationRef });
  const [label, labelAll] =
    choice === 'room'
      ? [intl.formatMessage({ defaultMessage: 'Room' }), intl.formatMessage({ defaultMessage: 'All Rooms' })]
      : [intl.formatMessage({ defaultMessage: 'Users & Companies' }), intl.formatMessage({ defaultMessage: 'All' })];
  const items = [
    { key: '', value: '', label: labelAll },
    ...response.map(({ id, title }) => ({ key: id, value: id, label: title })),
  ];
  return { field: { label, items, load }, isLoading: Boolean(choice) && load.isLoading };
}

import { useIntl } from 'react-intl';
import { fetchDeskTranslation } from '@/data/calls/translations';
import type { Desk } from '@/data/records/desk';
import { ResourceDetails } from '@/features/bookings/sections/ResourceDetails';

interface DeskDescriptionProps {
  desk: Desk;
  /** Facts about the desk, one per line. */
  overview: string;
}

export function DeskDescription({ desk, overview }: DeskDescriptionProps) {
  const intl = useIntl();
  return (
    <ResourceDetails
      resource={desk}
      overview={overview}
      textAdminsOnly={intl.formatMessage({ defaultMessage: 'Only administrators can see this desk.' })}
      fetchTranslation={(locale) => fetchDeskTranslation({ id: desk.id, locale })}
    />
  );
}

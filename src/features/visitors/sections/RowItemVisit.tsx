import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/helpers/dateFormats';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { Visit } from '@/data/records/visit';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemVisit({ item, timezoneId }: { item: Visit; timezoneId: string }) {
  const { id: visitId, date, organizationRef: organizationId, visitorName: name, visitorSurname: surname } = item;
  const intl = useIntl();
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user: { id: visitId, name, surname } })}
      value={formatDate(intl, date, getDateTimeConfig(timezoneId))}
      href={pageLink('/suite/organizations/:organizationId/visitors/:visitId', { organizationId, visitId })}
    />
  );
}

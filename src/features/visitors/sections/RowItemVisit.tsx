import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import type { Visit } from '@/data/records/visit';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemVisit({ item, timezoneId }: { item: Visit; timezoneId: string }) {
  const { id: visitId, date, organizationRef: organizationId, visitorName: name, visitorSurname: surname } = item;
  const intl = useIntl();
  return (
    <ButtonFullWithPhoto
      label={getUserFullNameOrDeleted({ intl, user: { id: visitId, name, surname } })}
      value={formatDate(intl, date, getDateTimeConfig(timezoneId))}
      href={getPageLink('/suite/organizations/:organizationId/visitors/:visitId', { organizationId, visitId })}
    />
  );
}

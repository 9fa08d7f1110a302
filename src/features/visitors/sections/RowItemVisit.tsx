import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/helpers/dateFormats';
import { formatName } from '@/data/helpers/names';
import type { Visit } from '@/data/records/visit';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemVisit({ item, timezoneId }: { item: Visit; timezoneId: string }) {
  const { id: visitId, date, organizationRef: organizationId, visitorName, visitorSurname } = item;
  return (
    <ButtonFullWithPhoto
      label={formatName(visitorName, visitorSurname)}
      description={formatDate(useIntl(), date, getDateTimeConfig(timezoneId))}
      href={pageLink('/suite/organizations/:organizationId/visitors/:visitId', { organizationId, visitId })}
    />
  );
}

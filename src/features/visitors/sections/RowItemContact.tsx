import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import type { VisitorContact } from '@/data/records/visitorContact';
import { formatName } from '@/data/texts/names';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemContact({ item, timezoneId }: { item: VisitorContact; timezoneId: string }) {
  const { id: contactId, createDate, date = createDate, organizationRef: organizationId } = item;
  return (
    <ButtonFullWithPhoto
      label={formatName(item.visitorName, item.visitorSurname)}
      value={formatDate(useIntl(), date, getDateTimeConfig(timezoneId))}
      href={getPageLink('/suite/organizations/:organizationId/visitors/contacts/:contactId', {
        organizationId,
        contactId,
      })}
    />
  );
}

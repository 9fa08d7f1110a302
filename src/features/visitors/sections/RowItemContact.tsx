import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/helpers/dateFormats';
import { formatName } from '@/data/helpers/names';
import type { VisitorContact } from '@/data/records/visitorContact';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemContact({ item, timezoneId }: { item: VisitorContact; timezoneId: string }) {
  const { id: contactId, createDate, date = createDate, organizationRef: organizationId } = item;
  return (
    <ButtonFullWithPhoto
      label={formatName(item.visitorName, item.visitorSurname)}
      value={formatDate(useIntl(), date, getDateTimeConfig(timezoneId))}
      href={pageLink('/suite/organizations/:organizationId/visitors/contacts/:contactId', {
        organizationId,
        contactId,
      })}
    />
  );
}

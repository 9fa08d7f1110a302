import { useIntl } from 'react-intl';
import { formatTimeRelativeOrDate, getNowSince } from '@/data/helpers/dateFormats';
import { formatName } from '@/data/helpers/names';
import { useNow } from '@/data/hooks/useClock';
import type { VisitRequest } from '@/data/records/visitRequest';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemRequest({ item }: { item: VisitRequest }) {
  const { id: visitRequestId, createDate, organizationRef: organizationId, visitorName, visitorSurname } = item;
  return (
    <ButtonFullWithPhoto
      label={formatName(visitorName, visitorSurname)}
      description={formatTimeRelativeOrDate(useIntl(), createDate, getNowSince(createDate, useNow()))}
      href={pageLink('/suite/organizations/:organizationId/visitors/requests/:visitRequestId', {
        organizationId,
        visitRequestId,
      })}
    />
  );
}

import { formatName } from '@/data/helpers/names';
import { useDateOfRow } from '@/data/hooks/useDateOfRow';
import type { VisitRequest } from '@/data/records/visitRequest';
import { pageLink } from '@/ui/navigation/pageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemRequest({ item }: { item: VisitRequest }) {
  const { id: visitRequestId, createDate, organizationRef: organizationId, visitorName, visitorSurname } = item;
  return (
    <ButtonFullWithPhoto
      label={formatName(visitorName, visitorSurname)}
      value={useDateOfRow(createDate, organizationId)}
      href={pageLink('/suite/organizations/:organizationId/visitors/requests/:visitRequestId', {
        organizationId,
        visitRequestId,
      })}
    />
  );
}

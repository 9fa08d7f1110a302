import { useRelativeDateText } from '@/data/hooks/useRelativeDateText';
import type { VisitRequest } from '@/data/records/visitRequest';
import { formatName } from '@/data/texts/names';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';

export function RowItemRequest({ item }: { item: VisitRequest }) {
  const { id: visitRequestId, createDate, organizationRef: organizationId, visitorName, visitorSurname } = item;
  return (
    <ButtonFullWithPhoto
      label={formatName(visitorName, visitorSurname)}
      value={useRelativeDateText(createDate, organizationId)}
      href={getPageLink('/suite/organizations/:organizationId/visitors/requests/:visitRequestId', {
        organizationId,
        visitRequestId,
      })}
    />
  );
}

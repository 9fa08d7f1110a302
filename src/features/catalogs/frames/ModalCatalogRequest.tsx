import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { User } from '@/data/records/user';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonPerson } from '@/features/bookings/sections/ButtonPerson';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';

/** An application for a benefit, or an order of a product. */
interface CatalogRequest {
  comment?: string;
  createDate: string;
  membershipRef?: string;
  user?: User;
}

interface ModalCatalogRequestProps<Request extends CatalogRequest> {
  title: string;
  /** The record to show. If it is undefined, the record is fetched by `recordId`. */
  record?: Request;
  recordId?: string;
  fetchRecord: (id: string) => Promise<Request>;
  getHeader: (record: Request) => string;
  /** Rows above the date. */
  renderRows?: (record: Request) => ReactNode;
  personHeader: string;
  /** Sections at the end of the page. */
  renderMore?: (record: Request) => ReactNode;
}

/** Details of an application or order: the item, the date, the comment and the user. */
export function ModalCatalogRequest<Request extends CatalogRequest>({
  title,
  record,
  recordId,
  fetchRecord,
  getHeader,
  renderRows,
  personHeader,
  renderMore,
}: ModalCatalogRequestProps<Request>) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const close = useCloseScreen();
  const load = useLatestResponse(fetchRecord, record ? undefined : recordId);

  const renderDetails = (shown: Request) => {
    const { comment, createDate, membershipRef, user } = shown;
    return (
      <PageBodyScrollView>
        <SectionGroup header={getHeader(shown)} headerIsLarge>
          {renderRows?.(shown)}
          <ListItemLabelValue
            iconLeftNameAndroid="event"
            label={intl.formatMessage({ defaultMessage: 'Date' })}
            value={formatDate(intl, createDate, getDateTimeConfig(organization.timezoneId))}
          />
        </SectionGroup>
        {!isStringTrimmedEmpty(comment) && (
          <SectionGroup>
            <TextUniversalSmall>{comment}</TextUniversalSmall>
          </SectionGroup>
        )}
        {user && (
          <SectionGroup header={personHeader}>
            <ButtonPerson user={user} membershipId={membershipRef} />
          </SectionGroup>
        )}
        {renderMore?.(shown)}
      </PageBodyScrollView>
    );
  };

  return (
    <>
      <HeaderForModals titleText={title} leftButtons={[getModalCloseButton({ intl, onTap: close })]} />
      <PageLoadGate
        load={{ ...load, isRefreshing: false }}
        record={record ?? load.response}
        connectionErrorText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
      >
        {renderDetails}
      </PageLoadGate>
    </>
  );
}

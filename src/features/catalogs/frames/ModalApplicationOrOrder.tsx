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
interface ApplicationOrOrder {
  comment?: string;
  createDate: string;
  membershipRef?: string;
  user?: User;
}

interface ModalApplicationOrOrderProps<Entry extends ApplicationOrOrder> {
  title: string;
  /** The record to show. If it is undefined, the record is fetched by `recordId`. */
  record?: Entry;
  recordId?: string;
  fetchRecord: (id: string) => Promise<Entry>;
  getHeader: (record: Entry) => string;
  /** Rows above the date. */
  renderRows?: (record: Entry) => ReactNode;
  personHeader: string;
  /** Sections at the end of the page. */
  renderMore?: (record: Entry) => ReactNode;
}

/** Details of an application or order: the item, the date, the comment and the user. */
export function ModalApplicationOrOrder<Request extends ApplicationOrOrder>({
  title,
  record,
  recordId,
  fetchRecord,
  getHeader,
  renderRows,
  personHeader,
  renderMore,
}: ModalApplicationOrOrderProps<Request>) {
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

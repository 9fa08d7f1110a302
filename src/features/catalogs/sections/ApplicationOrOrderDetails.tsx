import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { Order } from '@/data/records/order';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ButtonPerson } from '@/features/bookings/sections/ButtonPerson';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';

interface ApplicationOrOrderDetailsProps {
  record: BenefitApplication | Order;
  header: string;
  /** Rows above the date. */
  rows?: ReactNode;
  personHeader: string;
  /** Sections at the end of the page. */
  children?: ReactNode;
}

/** Details of an application for a benefit or an order of a product: the item, the date, the comment and the user. */
export function ApplicationOrOrderDetails({
  record: { comment, createDate, membershipRef, user },
  header,
  rows,
  personHeader,
  children,
}: ApplicationOrOrderDetailsProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  return (
    <PageBodyScrollView>
      <SectionGroup header={header} headerIsLarge>
        {rows}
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
      {children}
    </PageBodyScrollView>
  );
}

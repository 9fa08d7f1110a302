import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/helpers/dateFormats';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import type { User } from '@/data/records/user';
import { ButtonPerson } from '@/features/bookings/sections/ButtonPerson';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmall } from '@/ui/text/TextUniversalSmall';

/** An application for a benefit, or an order. */
interface AskedFor {
  comment?: string;
  createDate: string;
  membershipRef?: string;
  user?: User;
}

interface ModalAskedForProps<Asked extends AskedFor> {
  title: string;
  /** Shown as it is; otherwise the record is fetched by its id. */
  record?: Asked;
  recordId?: string;
  fetchRecord: (id: string) => Promise<Asked>;
  getHeader: (record: Asked) => string;
  /** Above the date. */
  renderRows?: (record: Asked) => ReactNode;
  personHeader: string;
  /** Below all the rest. */
  renderMore?: (record: Asked) => ReactNode;
}

/** What somebody has applied for or ordered, when, and with what words. */
export function ModalAskedFor<Asked extends AskedFor>({
  title,
  record,
  recordId,
  fetchRecord,
  getHeader,
  renderRows,
  personHeader,
  renderMore,
}: ModalAskedForProps<Asked>) {
  const intl = useIntl();
  const { organization } = usePlace();
  const close = useCloseScreen();
  const load = useLatestAnswer(fetchRecord, record ? undefined : recordId);

  const renderDetails = (shown: Asked) => {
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
      <PageLadder
        load={{ ...load, isRefreshing: false }}
        record={record ?? load.answer}
        failedText={intl.formatMessage({ defaultMessage: 'Something went wrong. Check internet connection.' })}
      >
        {renderDetails}
      </PageLadder>
    </>
  );
}

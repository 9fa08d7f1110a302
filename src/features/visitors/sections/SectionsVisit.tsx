import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { useClock } from '@/data/hooks/useClock';
import type { Organization } from '@/data/records/organization';
import type { Visit } from '@/data/records/visit';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getVisitDuration, isVisitCodeNeeded } from '../rules/visits';

interface SectionsVisitProps {
  visit: Visit;
  organization: Pick<Organization, 'timezoneId' | 'visitorsCheckOutEnabled'>;
}

/** The date of a visit, the check-in code, and the times of check-in and check-out. */
export function SectionsVisit({ visit, organization }: SectionsVisitProps) {
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  const isCodeNeeded = useClock((now) => isVisitCodeNeeded(visit, organization, now));
  const { checkInDate, checkOutDate, code, date, userRefVisitor, visitorEmail, visitRequestRef } = visit;
  const { timezoneId, visitorsCheckOutEnabled } = organization;

  const none = intl.formatMessage({ defaultMessage: 'None' });
  const format = (instant: string) => formatDate(intl, instant, getDateTimeConfig(timezoneId));
  const checkIn = {
    label: intl.formatMessage({ id: 'check-in-visit-label', defaultMessage: 'Check In' }),
    value: checkInDate ? format(checkInDate) : none,
  };
  useAnnouncementOnChange(`${checkIn.label}: ${checkIn.value}`);

  return (
    <>
      {!visitRequestRef && (
        <SectionGroup header={intl.formatMessage({ defaultMessage: 'Registration' })}>
          <ListItemLabelValue
            iconLeftNameAndroid="access-time"
            label={intl.formatMessage({ defaultMessage: 'Date' })}
            value={format(date)}
          />
        </SectionGroup>
      )}
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Visit' })}
        footer={
          userRef !== userRefVisitor &&
          isCodeNeeded &&
          intl.formatMessage(
            { defaultMessage: "The code was sent to {visitorEmail}. If it's lost, share it with your visitor." },
            { visitorEmail },
          )
        }
      >
        <ListItemLabelValue
          iconLeftNameAndroid="vpn-key"
          label={intl.formatMessage({ defaultMessage: 'Code' })}
          value={code}
        />
      </SectionGroup>
      <SectionGroup>
        <ListItemLabelValue iconLeftNameAndroid="access-time" {...checkIn} />
        {visitorsCheckOutEnabled &&
          checkInDate &&
          (checkOutDate ? (
            <ListItemLabelValue
              label={intl.formatMessage({ defaultMessage: 'Check Out (duration)' })}
              value={`${format(checkOutDate)} (${getVisitDuration(intl, visit)})`}
            />
          ) : (
            <ListItemLabelValue
              label={intl.formatMessage({ id: 'check-out-visit-label', defaultMessage: 'Check Out' })}
              value={none}
            />
          ))}
      </SectionGroup>
    </>
  );
}

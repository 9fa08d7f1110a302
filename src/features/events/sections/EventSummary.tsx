import { useIntl } from 'react-intl';
import { useNow } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalSmallError } from '@/ui/text/TextUniversalSmallError';
import { TextUniversalSmallVariant } from '@/ui/text/TextUniversalSmallVariant';
import { getEventInterval } from '../rules/getEventInterval';

interface EventSummaryProps {
  event: Partial<Event>;
  /** Time zone of the event's location. */
  timezoneId: string | undefined;
}

/** Title, place and time of an event, for its tickets. */
export function EventSummary({ event, timezoneId }: EventSummaryProps) {
  const { cancelDate, endDate = '', location, startDate = '', title } = event;
  const intl = useIntl();
  const now = useNow();
  return (
    <SectionGroup header={title}>
      {!isStringTrimmedEmpty(location) && (
        <TextUniversalSmallVariant iconLeftNameAndroid="place">{location}</TextUniversalSmallVariant>
      )}
      {cancelDate && (
        <TextUniversalSmallError>
          {intl.formatMessage({ defaultMessage: 'Event is canceled.' })}
        </TextUniversalSmallError>
      )}
      <TextUniversalSmallVariant>
        {getEventInterval({ endDate, intl, now, startDate, timezoneId })}
      </TextUniversalSmallVariant>
    </SectionGroup>
  );
}

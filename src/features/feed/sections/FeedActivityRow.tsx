import { useIntl } from 'react-intl';
import { formatDateTimeRelative, getNowOrLater } from '@/data/dates/dateFormats';
import { useClock } from '@/data/hooks/useClock';
import type { Activity } from '@/data/records/activity';
import { FeedActivity } from './FeedActivity';
import { FeedCard } from './FeedCard';

export function FeedActivityRow({ activity }: { activity: Activity }) {
  const intl = useIntl();
  const dateFormatted = useClock((now) =>
    formatDateTimeRelative(intl, activity.createDate, getNowOrLater(activity.createDate, now)),
  );
  return (
    <FeedCard>
      <FeedActivity activity={activity} dateFormatted={dateFormatted} />
    </FeedCard>
  );
}

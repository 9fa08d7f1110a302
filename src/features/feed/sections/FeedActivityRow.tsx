import { useContext } from 'react';
import { useIntl } from 'react-intl';
import { formatDateTimeRelative, getNowSince } from '@/data/helpers/dateFormats';
import { useClock } from '@/data/hooks/useClock';
import type { Activity } from '@/data/records/activity';
import { FeedActivity } from './FeedActivity';
import { FeedCard } from './FeedCard';
import { PlayingActivityContext } from './PlayingActivityContext';

export function FeedActivityRow({ activity }: { activity: Activity }) {
  const intl = useIntl();
  const dateFormatted = useClock((now) =>
    formatDateTimeRelative(intl, activity.createDate, getNowSince(activity.createDate, now)),
  );
  const isPlaying = useContext(PlayingActivityContext) === activity.id;
  return (
    <FeedCard>
      <FeedActivity activity={activity} dateFormatted={dateFormatted} isPlaying={isPlaying} />
    </FeedCard>
  );
}

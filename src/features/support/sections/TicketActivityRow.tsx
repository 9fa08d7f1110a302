import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Media } from '@/data/records/media';
import type { Ticket } from '@/data/records/ticket';
import { TICKET_ACTIVITY_TYPE_COMMENT, type TicketActivity } from '@/data/records/ticketActivity';
import { useAppDispatch } from '@/data/store/hooks';
import { ActivityCommentSwipeable } from '@/ui/comments/ActivityCommentSwipeable';
import { useCommentAuthor } from '@/ui/comments/useCommentAuthor';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { MediaButton } from '@/ui/images/MediaButton';
import { fetchTicketCommentDelete } from '../api/fetchTicketCommentDelete';
import { describeTicketActivity } from './describeTicketActivity';

interface TicketActivityRowProps {
  activity: TicketActivity;
  ticket: Ticket;
  onMediaTap: (media: Media) => void;
}

/** A comment on a ticket, or a change to it. Authors and administrators can delete comments. */
export function TicketActivityRow({ activity, ticket, onMediaTap }: TicketActivityRowProps) {
  const { id: activityId, createDate, media, type, userRef: authorRef } = activity;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { isAdmin, userRef } = useOrganizationContext();
  const author = useCommentAuthor(activity);
  const { submit: remove } = useSubmit(() => {
    animateEaseInEaseOutIOS();
    return dispatch(fetchTicketCommentDelete({ activityId, ticketId: ticket.id }));
  });
  const text = describeTicketActivity(intl, activity, ticket);
  if (text === undefined) return null;

  return (
    <ActivityCommentSwipeable
      date={createDate}
      {...author}
      text={text}
      media={
        media && (
          <MediaButton
            item={media}
            onTap={() => onMediaTap(media)}
            style={{ maxWidth: media.width, marginVertical: 4, borderRadius: 8 }}
          />
        )
      }
      onCommentDelete={
        type === TICKET_ACTIVITY_TYPE_COMMENT && (isAdmin || authorRef === userRef) ? () => remove() : undefined
      }
    />
  );
}

import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';
import { fetchBadgeTicketDismiss } from '@/data/calls/badges';
import { useClearBadges } from '@/data/hooks/useClearBadges';
import type { LoadState } from '@/data/hooks/useLoad';
import type { Ticket } from '@/data/records/ticket';
import { ButtonAttachMedia } from '@/ui/comments/ButtonAttachMedia';
import { CommentNewInput } from '@/ui/comments/CommentNewInput';
import { CurrentUserPhoto } from '@/ui/images/CurrentUserPhoto';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { TicketActivities } from './TicketActivities';
import { TicketContent } from './TicketContent';
import { UploadingMedia } from './UploadingMedia';
import type { useTicketComment } from './useTicketComment';

const TICKET_IMAGE_MAX_WIDTH = 1800;
const TICKET_IMAGE_MAX_HEIGHT = 1800;

interface PageBodyTicketProps {
  ticket: Ticket;
  load: LoadState;
  comment: ReturnType<typeof useTicketComment>;
}

/** A ticket with its activities, and the input for a new comment. */
export function PageBodyTicket({ ticket, load, comment }: PageBodyTicketProps) {
  const intl = useIntl();
  useClearBadges(fetchBadgeTicketDismiss, { ticketId: ticket.id }, load);
  const submit = () => {
    Keyboard.dismiss();
    comment.sendText();
  };

  return (
    <PageBodySafeAreaViewColumn edges={['left', 'right', 'bottom']}>
      <PageBodyScrollView refreshing={load.isRefreshing} onRefresh={load.reload}>
        <TicketContent ticket={ticket} />
        <TicketActivities ticket={ticket} />
      </PageBodyScrollView>
      {comment.mediaInFlight && <UploadingMedia {...comment.mediaInFlight} />}
      <CommentNewInput
        text={comment.text}
        placeholder={intl.formatMessage({ defaultMessage: 'Add a comment...' })}
        isLoading={comment.isSending}
        renderPhoto={(photo) => <CurrentUserPhoto {...photo} />}
        onCommentNewChange={comment.setText}
        onCommentNewSubmit={submit}
        button={
          <ButtonAttachMedia
            imageMaxWidth={TICKET_IMAGE_MAX_WIDTH}
            imageMaxHeight={TICKET_IMAGE_MAX_HEIGHT}
            isDisabled={comment.isSending}
            onSelect={comment.sendMedia}
          />
        }
      />
    </PageBodySafeAreaViewColumn>
  );
}

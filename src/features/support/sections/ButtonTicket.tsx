import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { formatTimeOrDate } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import type { Ticket } from '@/data/records/ticket';
import { useSelectorIsTicketUnread } from '@/data/selectors/badges';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonChatBase, useUnreadStyle } from '@/ui/rows/ButtonChatBase';
import { ButtonPhoto } from '@/ui/rows/ButtonPhoto';
import { BUTTON_3_LINES_PHOTO } from '@/ui/rows/rowHeights';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { getTicketTypeTranslated } from '../rules/ticketLabels';
import { TicketStatus } from './TicketStatus';

/** A ticket in a list. Administrators also see the requester's photo. */
export function ButtonTicket({ ticket }: { ticket: Ticket }) {
  const { id: ticketId, createDate: date, description, organizationRef: organizationId, userAssignee } = ticket;
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  const isUnread = useSelectorIsTicketUnread(ticketId);
  const unreadStyle = useUnreadStyle(isUnread);
  const dateLabel = useClock((now) => formatTimeOrDate(intl, date, now));
  const getName = (user: Ticket['userRequester']) => getUserFullNameOrDeleted({ intl, user });

  return (
    <ButtonChatBase
      href={getPageLink('/suite/organizations/:organizationId/support/:ticketId', { organizationId, ticketId })}
      isUnread={isUnread}
      line1Text={`#${ticket.number} ${getTicketTypeTranslated(intl, ticket.type) ?? ''}`}
      isLine1Fitting
      value={dateLabel}
      iconLeftSize={BUTTON_3_LINES_PHOTO}
      renderIconLeft={
        isAdmin
          ? ({ size }) => (
              <ButtonPhoto
                label={getName(ticket.userRequester)}
                photoUrl={ticket.userRequester?.photoUrl}
                size={size}
              />
            )
          : undefined
      }
      secondaryContainer={
        <View style={styles.row}>
          <View style={styles.texts}>
            {description ? (
              <Text numberOfLines={1} style={[styles.description, unreadStyle]}>
                {description}
              </Text>
            ) : null}
            <TicketStatus status={ticket.status} />
          </View>
          {userAssignee && (
            <ButtonPhoto label={getName(userAssignee)} photoUrl={userAssignee.photoUrl} size={ASSIGNEE_PHOTO_SIZE} />
          )}
        </View>
      }
    />
  );
}

const ASSIGNEE_PHOTO_SIZE = 40;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  texts: { flex: 1 },
  description: { ...fontMaterialStyles.textAppearanceBodySmall, lineHeight: 20 },
});

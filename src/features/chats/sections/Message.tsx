import { type RefObject, useRef } from 'react';
import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import { useClock } from '@/data/hooks/useClock';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import type { User } from '@/data/records/user';
import { CHAT_MESSAGE_TO_SEND_DELETE } from '@/data/store/actions/chats';
import { useAppDispatch } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { showMenu } from '@/platform/dialogs';
import type { MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';
import { copyText } from '@/ui/device/copyText';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { UserPhoto } from '@/ui/images/UserPhoto';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useWebSocketChats } from '../client/MiddlewareWebSocketChats';
import { getFailedLabel, isMessageFailed } from '../rules/failedMessages';
import { getMessageFooter } from '../rules/messageTimes';
import { type MessageMenu, TextOrAttachment } from './TextOrAttachment';

interface MessageProps {
  message: ChatMessage | ChatMessageToSend;
  /** Whether the signed-in user sent the message. */
  isOwn: boolean;
  /** Whether the other user has seen the message. */
  isSeen: boolean;
  isLastInChat: boolean;
  /** Whether the next message has another sender or date. */
  isLastInGroup: boolean;
  userSender: User | undefined;
}

const PHOTO_DIAMETER = 30;

/** A message. The user's own are aligned to the right, and those of the other user to the left, with a photo. */
export function Message({ message, isOwn, isSeen, isLastInChat, isLastInGroup, userSender }: MessageProps) {
  const intl = useIntl();
  const styles = useStyles();
  const { createDate: date, userRefSender: userId } = message;
  const failure = isMessageFailed(message) ? getFailedLabel(intl) : undefined;
  useAnnouncement(failure);
  const isPending = !('id' in message) && !failure;
  const content = useRef<View>(null);
  const menu = useMessageMenu(message, isOwn, content);
  const author = isOwn
    ? intl.formatMessage({ defaultMessage: 'You' })
    : getUserFullNameOrDeleted({ intl, user: userSender });

  return (
    <View style={[styles.message, isLastInGroup && !isLastInChat && styles.endOfGroup]}>
      <View style={[styles.row, isOwn && styles.ownRow]}>
        {!isOwn && (
          <View style={styles.photo}>
            {isLastInGroup && (
              <UserPhoto
                diameter={PHOTO_DIAMETER}
                href={getPageLink('/suite/profile/:userId', { userId })}
                userFullName={author}
                userPhotoUrl={userSender?.photoUrl}
              />
            )}
          </View>
        )}
        <View ref={content} style={[styles.content, isOwn && styles.ownRow, isPending && styles.pending]}>
          <TextOrAttachment message={message} author={author} isOwn={isOwn} menu={menu} />
        </View>
      </View>
      {failure ? (
        <Text style={[styles.footer, styles.ownFooter, styles.failedFooter]}>{failure}</Text>
      ) : (
        isLastInGroup && <MessageFooter date={date} isOwn={isOwn} isSeen={isSeen} />
      )}
    </View>
  );
}

/** A separate component, because it rerenders with the clock, and most messages have no footer. */
function MessageFooter({ date, isOwn, isSeen }: { date: string } & Pick<MessageProps, 'isOwn' | 'isSeen'>) {
  const intl = useIntl();
  const styles = useStyles();
  const text = useClock((now) => getMessageFooter(intl, { date, now }, isSeen));
  return (
    <Text numberOfLines={1} style={[styles.footer, isOwn ? styles.ownFooter : styles.otherFooter]}>
      {text}
    </Text>
  );
}

/** Returns the context menu of a message, which opens at the first child of `content`. */
function useMessageMenu(
  message: ChatMessage | ChatMessageToSend,
  isOwn: boolean,
  content: RefObject<View | null>,
): MessageMenu {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const chats = useWebSocketChats();
  const { attachment, text } = message;

  const copy = () => {
    const copied = attachment ? attachment.url : text;
    if (copied) copyText({ intl, text: copied });
  };
  const remove = (messageId: string) => {
    if (!chats.send({ action: 'deleteMessage', messageId })) alertError(getAlertErrorOptions(undefined, intl));
  };

  const items: MenuEntry[] = [{ label: intl.formatMessage({ defaultMessage: 'Copy' }), onTap: copy }];
  if (isOwn && 'id' in message)
    items.push({ label: intl.formatMessage({ defaultMessage: 'Delete' }), onTap: () => remove(message.id) });
  if (isOwn && !('id' in message)) {
    const { tempId: messageTempId } = message;
    if (isMessageFailed(message))
      items.push({
        label: intl.formatMessage({ defaultMessage: 'Retry Sending' }),
        onTap: () => void chats.send({ action: 'retrySendingMessage', messageTempId }),
      });
    items.push({
      label: intl.formatMessage({ defaultMessage: 'Cancel Sending' }),
      onTap: () => void dispatch(CHAT_MESSAGE_TO_SEND_DELETE({ messageTempId })),
    });
  }

  const open = async () => {
    // Open the menu at the first child, because `content` itself may be wider. On phones, the event of a long press has
    // lost its target by now.
    const anchor = content.current?.firstElementChild;
    if (!anchor) return;
    const index = await showMenu({ anchor, items });
    if (index !== undefined) items[index]?.onTap();
  };
  return { items, open };
}

const useStyles = makeStyles((theme) => ({
  message: { paddingHorizontal: 8, paddingVertical: 2 },
  endOfGroup: { marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  ownRow: { justifyContent: 'flex-end' },
  photo: { width: PHOTO_DIAMETER, marginRight: 8 },
  content: { flexDirection: 'row', width: '80%' },
  pending: { opacity: 0.5 },
  footer: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    color: theme.onSurfaceVariant,
    maxWidth: '80%',
    marginTop: 4,
  },
  ownFooter: { alignSelf: 'flex-end', textAlign: 'right' },
  failedFooter: { color: theme.error },
  otherFooter: { marginLeft: PHOTO_DIAMETER + 8 },
}));

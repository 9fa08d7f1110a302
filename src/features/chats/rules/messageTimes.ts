import type { FormatDateOptions, IntlShape } from 'react-intl';
import { getDateConfig, getDateTimeConfig, getTimeConfig } from '@/data/dates/dateFormats';
import { isDatesEqual, isDateToday, isYearToday } from '@/data/dates/timeZones';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';

interface MessageTimeOptions {
  date: string;
  now: number;
}

/** Formats a date as short as possible: only the time for today, and no year for the current one. */
function formatMessageDate(intl: IntlShape, { date, now }: MessageTimeOptions, options: FormatDateOptions): string {
  if (isDateToday({ date, now })) return intl.formatDate(date, getTimeConfig());
  return intl.formatDate(date, isYearToday({ date, now }) ? { ...options, year: undefined } : options);
}

/** The time below a message. */
export const getMessageTime = (intl: IntlShape, moment: MessageTimeOptions) =>
  formatMessageDate(intl, moment, getDateTimeConfig());

/** The time in the list of chats. */
export const getChatTime = (intl: IntlShape, moment: MessageTimeOptions) =>
  formatMessageDate(intl, moment, getDateConfig());

/** The footer of the user's own messages: the time, and whether the message was seen. */
export function getMessageFooter(intl: IntlShape, moment: MessageTimeOptions, isSeen: boolean): string {
  const time = getMessageTime(intl, moment);
  return isSeen ? `${time} • ${intl.formatMessage({ defaultMessage: 'Seen' })}` : time;
}

type MessageWithSender = Pick<ChatMessage | ChatMessageToSend, 'createDate' | 'userRefSender'>;

/** Whether the next message has another sender or date. Only these messages show the time. */
export const isLastInGroup = (message: MessageWithSender, newer: MessageWithSender | undefined) =>
  newer?.userRefSender !== message.userRefSender ||
  !isDatesEqual({ dateLeft: message.createDate, dateRight: newer.createDate });

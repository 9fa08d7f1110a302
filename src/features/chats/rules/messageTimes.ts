import type { FormatDateOptions, IntlShape } from 'react-intl';
import { getDateConfig, getDateTimeConfig, getTimeConfig } from '@/data/dates/dateFormats';
import { isDatesEqual, isDateToday, isYearToday } from '@/data/dates/timeZones';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';

interface MessageTimeOptions {
  date: string;
  now: number;
}

/** The reader knows which day and which year it is. */
function formatMessageDate(intl: IntlShape, { date, now }: MessageTimeOptions, options: FormatDateOptions): string {
  if (isDateToday({ date, now })) return intl.formatDate(date, getTimeConfig());
  return intl.formatDate(date, isYearToday({ date, now }) ? { ...options, year: undefined } : options);
}

/** Below a message. */
export const getMessageTime = (intl: IntlShape, moment: MessageTimeOptions) =>
  formatMessageDate(intl, moment, getDateTimeConfig());

/** In the list of chats. */
export const getChatTime = (intl: IntlShape, moment: MessageTimeOptions) =>
  formatMessageDate(intl, moment, getDateConfig());

/** Below what the reader wrote: whether it was seen, too. */
export function getMessageFooter(intl: IntlShape, moment: MessageTimeOptions, isSeen: boolean): string {
  const time = getMessageTime(intl, moment);
  return isSeen ? `${time} • ${intl.formatMessage({ defaultMessage: 'Seen' })}` : time;
}

type SentMessage = Pick<ChatMessage | ChatMessageToSend, 'createDate' | 'userRefSender'>;

/** What somebody writes on one day stands above one time. */
export const isLastInGroup = (message: SentMessage, newer: SentMessage | undefined) =>
  newer?.userRefSender !== message.userRefSender ||
  !isDatesEqual({ dateLeft: message.createDate, dateRight: newer.createDate });

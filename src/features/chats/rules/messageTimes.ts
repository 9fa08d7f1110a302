import type { FormatDateOptions, IntlShape } from 'react-intl';
import { getDateConfig, getDateTimeConfig, getTimeConfig } from '@/data/helpers/dateFormats';
import { isDatesEqual, isDateToday, isYearToday } from '@/data/helpers/timeZones';
import type { ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';

interface Moment {
  date: string;
  now: number;
}

/** The reader knows which day and which year it is. */
function formatMoment(intl: IntlShape, { date, now }: Moment, options: FormatDateOptions): string {
  if (isDateToday({ date, now })) return intl.formatDate(date, getTimeConfig());
  return intl.formatDate(date, isYearToday({ date, now }) ? { ...options, year: undefined } : options);
}

/** Below a message. */
export const getMessageTime = (intl: IntlShape, moment: Moment) => formatMoment(intl, moment, getDateTimeConfig());

/** In the list of chats. */
export const getChatTime = (intl: IntlShape, moment: Moment) => formatMoment(intl, moment, getDateConfig());

/** Below what the reader wrote: whether it was seen, too. */
export function getMessageFooter(intl: IntlShape, moment: Moment, isSeen: boolean): string {
  const time = getMessageTime(intl, moment);
  return isSeen ? `${time} • ${intl.formatMessage({ defaultMessage: 'Seen' })}` : time;
}

type Sent = Pick<ChatMessage | ChatMessageToSend, 'createDate' | 'userRefSender'>;

/** What somebody writes on one day stands above one time. */
export const isLastInGroup = (message: Sent, newer: Sent | undefined) =>
  newer?.userRefSender !== message.userRefSender ||
  !isDatesEqual({ dateLeft: message.createDate, dateRight: newer.createDate });

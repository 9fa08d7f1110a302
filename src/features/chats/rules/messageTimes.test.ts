import { createIntl } from 'react-intl';
import { formatSize } from '@/data/records/files';
import { getChatTime, getMessageFooter, isLastInGroup } from './messageTimes';

jest.mock('@/platform/clock', () => ({ uses24HourClock: () => true }));

const intl = createIntl({ locale: 'en' });
const now = new Date(2026, 2, 2, 12).getTime();

test.each([
  ['today', new Date(2026, 2, 2, 0, 5), '00:05', '00:05', false],
  ['the evening before', new Date(2026, 2, 1, 23, 55), 'Mar 1, 23:55', 'Mar 1', true],
  ['last year', new Date(2025, 11, 31, 9, 30), 'Dec 31, 2025, 09:30', 'Dec 31, 2025', true],
])('formats the time of a message from %s', (_, day, below, inList, hasOwnTime) => {
  const moment = { date: day.toISOString(), now };
  const write = (createDate: string) => ({ userRefSender: 'user-ben', createDate });
  expect(isLastInGroup(write(moment.date), write(new Date(now).toISOString()))).toBe(hasOwnTime);
  expect(getMessageFooter(intl, moment, false)).toBe(below);
  expect(getMessageFooter(intl, moment, true)).toBe(`${below} • Seen`);
  expect(getChatTime(intl, moment)).toBe(inList);
});

test.each([
  [0, '0 B'],
  [1023, '1023 B'],
  [1536, '1 KB'],
  [1024 ** 2 - 1, '1023 KB'],
  [1024 ** 3, '1024 MB'],
])('formats a file size of %s bytes as %s', (size, text) => {
  expect(formatSize(size)).toBe(text);
});

import { getTimezoneItems, getTimezoneTitle } from './timezones';

const winter = Date.parse('2027-01-15T12:00:00Z');
const summer = Date.parse('2027-07-15T12:00:00Z');

test('sorts time zones by their current UTC offset, then by id', () => {
  const items = getTimezoneItems(winter);
  expect(items).toHaveLength(234);
  expect(items[0]).toMatchObject({ value: 'Pacific/Niue', label: '(GMT-11:00) Pacific/Niue' });
  expect(items.at(-1)?.label).toBe('(GMT+14:00) Pacific/Kiritimati');
  const inLine = ['America/Araguaina', 'America/Argentina/Buenos_Aires', 'America/Bahia'];
  expect(items.flatMap(({ value }) => (inLine.includes(value) ? value : []))).toEqual(inLine);
});

test.each([
  ['Europe/Kiev', winter, '(GMT+02:00) Europe/Kyiv'],
  ['Europe/Kiev', summer, '(GMT+03:00) Europe/Kyiv'],
  ['Asia/Calcutta', winter, '(GMT+05:30) Asia/Kolkata'],
  ['Asia/Kolkata', winter, '(GMT+05:30) Asia/Kolkata'],
  ['Pacific/Marquesas', winter, '(GMT-09:30) Pacific/Marquesas'],
  ['Europe/Atlantis', winter, undefined],
])("returns the current name and UTC offset of %s, or undefined if it doesn't exist", (id, now, expected) => {
  expect(getTimezoneTitle(id, now)).toBe(expected);
});

test('omits time zones that the device does not support', () => {
  const { DateTimeFormat } = Intl;
  jest.isolateModules(() => {
    jest.spyOn(Intl, 'DateTimeFormat').mockImplementation((locale, options) => {
      if (options?.timeZone === 'Pacific/Niue') throw new RangeError();
      return new DateTimeFormat(locale, options);
    });
    const rules = require('./timezones') as typeof import('./timezones');
    expect(rules.getTimezoneItems(winter)[0]?.value).toBe('Pacific/Pago_Pago');
  });
  jest.restoreAllMocks();
});

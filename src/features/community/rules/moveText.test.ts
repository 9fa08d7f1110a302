import { createIntl } from 'react-intl';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { getCompanyMoveText } from './moveText';

const intl = createIntl({ locale: 'en' });
const companies = [{ id: 'acme', title: 'Acme', rooms: [{ id: 'room', title: 'Room' }] }] as Company[];
const ada = { id: 1, companyRef: 'acme', companyPermission: 'USER_TEAM_ADMIN', user: { name: 'Ada' } } as Membership;
const bob = { ...ada, id: 2, companyPermission: 'USER_TEAM_MEMBER', user: { name: 'Bob' } } as Membership;
const bookings = 'Members who leave the company may lose their upcoming bookings of rooms and desks assigned to it.';

test.each([
  ['a member', [bob], [ada, bob], `Bob will leave Acme. ${bookings}`],
  ['the only manager', [ada], [ada, bob], `Ada will leave Acme. Acme will no longer have a manager. ${bookings}`],
  ['one of two managers', [ada], [ada, { ...ada, id: 3 }], `Ada will leave Acme. ${bookings}`],
  ['all members', [ada, bob], [ada, bob], `Ada will leave Acme. Bob will leave Acme. ${bookings}`],
])('explains the consequences before moving %s to another company', (_, movers, members, text) => {
  expect(getCompanyMoveText({ companies, intl, members, movers })).toBe(text);
});

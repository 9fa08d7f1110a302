import { createIntl } from 'react-intl';
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { type Candidate, getInviteeOptions } from './bookingPeople';

const person = (name: string, company?: string): Candidate => ({
  user: { id: name, name, surname: '' },
  company: company ? { id: company, title: company } : undefined,
});
const ben = person('Ben');
const dan = person('Dan', 'Acme');
const candidates = [ben, dan, person('Elif', 'Tide'), person('Jo', 'Acme')];

test.each([
  ['colleagues first, then other members with their companies', dan, MEMBER_ROLE_TYPE, 'members', 'Jo,Ben,Elif (Tide)'],
  ['only colleagues if the community is hidden', dan, MEMBER_ROLE_TYPE, 'admins', 'Jo'],
  ['nobody if the booker has no company and the community is hidden', ben, MEMBER_ROLE_TYPE, 'admins', ''],
  ['all members except the booker for admins', ben, ADMIN_ROLE_TYPE, 'admins', 'Dan (Acme),Elif (Tide),Jo (Acme)'],
  ['nobody until the booker is loaded', undefined, ADMIN_ROLE_TYPE, 'members', ''],
] as const)('lists the people who can be invited: %s', (_, booker, roleType, communityVisibilityType, labels) => {
  const organization = { communityVisibilityType } as Organization;
  const intl = createIntl({ locale: 'en' });
  const invitees = getInviteeOptions({ booker, candidates, intl, membership: { roleType }, organization });
  expect(invitees.map(({ label }) => label).join()).toBe(labels);
});

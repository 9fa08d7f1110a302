import { createIntl } from 'react-intl';
import type { Membership, RoleType } from '@/data/records/membership';
import type { Ticket } from '@/data/records/ticket';
import { getAssigneeCandidates } from './getAssigneeCandidates';
import { getRequesterWarning } from './getRequesterWarning';
import { getSortedTickets, searchTickets } from './ticketList';

const intl = createIntl({ locale: 'en' });
const getIds = (records: { id: string }[]) => records.map(({ id }) => id).join(' ');

const tickets = [
  { id: 'solved', status: 'solved', type: 'other', number: 3, updateDate: '2030-01-09' },
  { id: 'new', status: 'new', type: 'internet', number: 12, updateDate: '2030-01-07', description: 'It is slow' },
  { id: 'closed', status: 'closed', type: 'other', number: 4, updateDate: '2030-01-10' },
  {
    id: 'taken',
    status: 'inProgress',
    type: 'other',
    number: 5,
    updateDate: '2030-01-08',
    userRequester: { id: 'a', name: 'Ana', surname: 'Costa' },
    userAssignee: { id: 'b', name: 'Ben' },
  },
] as Ticket[];

test('sorts open tickets first, and then by their last change', () => {
  expect(getIds(getSortedTickets(tickets))).toBe('taken new closed solved');
});

test.each([
  ['  ', 'solved new closed taken'],
  ['#12', 'new'],
  ['slow', 'new'],
  ['Internet', 'new'],
  ['progress', 'taken'],
  ['Costa', 'taken'],
  ['Ben', 'taken'],
  ['nobody', ''],
])('searches for "%s" and finds the tickets "%s"', (search, ids) => {
  expect(getIds(searchTickets(intl, tickets, search))).toBe(ids);
});

test('offers administrators and the current assignee, sorted by name', () => {
  const create = (name: string, roleType: RoleType) => ({ roleType, user: { id: name, name } }) as Membership;
  const memberships = [
    create('Zoe', 'ADMIN_ROLE_TYPE'),
    create('Ben', 'MEMBER_ROLE_TYPE'),
    create('Ann', 'ADMIN_ROLE_TYPE'),
  ];
  expect(getIds(getAssigneeCandidates(memberships, null))).toBe('Ann Zoe');
  expect(getIds(getAssigneeCandidates(memberships, { id: 'Max', name: 'Max' }))).toBe('Ann Max Zoe');
  expect(getIds(getAssigneeCandidates(memberships, { id: 'Zoe', name: 'Adam' }))).toBe('Zoe Ann');
});

test.each([
  ['MEMBER_ROLE_TYPE', 'admins', 'the location members because the entire page is limited to administrators.'],
  [
    'MEMBER_NETWORK_ROLE_TYPE',
    'members',
    'the network members because the entire page is limited to location members.',
  ],
  [undefined, 'networkMembers', 'the public because the entire page is limited to network members.'],
] as const)(
  'warns if the requester has the role %s, and tickets are visible to %s',
  (roleType, visibility, warning) => {
    expect(getRequesterWarning(intl, roleType, visibility)).toBe(`The ticket is not visible to ${warning}`);
  },
);

test.each([
  ['ADMIN_ROLE_TYPE', 'admins'],
  [undefined, 'public'],
  ['MEMBER_ROLE_TYPE', undefined],
] as const)('does not warn if the requester has the role %s, and tickets are visible to %s', (roleType, visibility) => {
  expect(getRequesterWarning(intl, roleType, visibility)).toBeUndefined();
});

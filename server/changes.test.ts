/** @jest-environment node */
import { createStore } from '@/data/store/createStore';
import { changeDesk } from '@/features/desks/api/changeDesk';
import { changeDeskBooking } from '@/features/desks/api/changeDeskBooking';
import { changeEvent } from '@/features/events/api/changeEvent';
import { changeGuide } from '@/features/locations/api/changeGuide';
import { changeOrganization } from '@/features/locations/api/changeOrganization';
import { changeCompanyPlan } from '@/features/plans/api/changeCompanyPlan';
import { changeMembershipPlan } from '@/features/plans/api/changeMembershipPlan';
import { changePlan } from '@/features/plans/api/changePlan';
import { changeRoom } from '@/features/rooms/api/changeRoom';
import { changeVisit } from '@/features/visitors/api/changeVisit';
import { changeCompany } from '../src/data/calls/changeCompany';
import { changeMembership } from '../src/data/calls/changeMembership';
import type { Data } from './data/data';
import { startTestServer } from './testClient';

type Lists = { [Name in keyof Data as Data[Name] extends object[] ? Name : never]: Data[Name] };

/** The call that a dialog makes to save `own`, after somebody else has saved `other`. */
const changes: [keyof Lists, (id: never, own: object) => unknown, own: object, other: object][] = [
  [
    'companies',
    (id, own) => changeCompany({ company: { id } as never, changes: own }),
    { notes: 'Mine' },
    { title: 'Theirs' },
  ],
  [
    'companies',
    (companyId, own) => changeCompanyPlan({ companyId, changes: own }),
    { planPrice: 7 },
    { planCredits: 9 },
  ],
  ['deskBookings', (deskBookingId, own) => changeDeskBooking({ deskBookingId, changes: own }), { memo: 'Mine' }, {}],
  ['desks', (deskId, own) => changeDesk({ deskId, changes: own }), { title: 'Mine' }, { description: 'Theirs' }],
  ['events', (eventId, own) => changeEvent({ eventId, changes: own }), { title: 'Mine' }, { location: 'Theirs' }],
  ['guides', (guideId, own) => changeGuide({ guideId, changes: own }), { title: 'Mine' }, { description: 'Theirs' }],
  [
    'memberships',
    (id, own) => changeMembership({ membership: { id } as never, changes: own }),
    { notes: 'Mine' },
    { roleType: 'MEMBER_ROLE_TYPE' },
  ],
  [
    'memberships',
    (membershipId, own) => changeMembershipPlan({ membershipId, changes: own }),
    { planPrice: 7 },
    { planCredits: 9 },
  ],
  [
    'organizations',
    (organizationId, own) => changeOrganization({ organizationId, changes: own }),
    { title: 'Mine' },
    { wifiPassword: 'Theirs' },
  ],
  ['plans', (planId, own) => changePlan({ planId, changes: own }), { title: 'Mine' }, { price: 9 }],
  ['rooms', (roomId, own) => changeRoom({ roomId, changes: own }), { title: 'Mine' }, { numberOfSeats: 9 }],
  ['visits', (visitId, own) => changeVisit({ visitId, changes: own }), { comment: 'Mine' }, {}],
];

const isUpcoming = ({ startDate, date = startDate }: { startDate?: string; date?: string }) =>
  !date || Date.parse(date) > Date.now();

test.each(changes)('%s keep what others have changed since a dialog opened', async (list, change, own, other) => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  global.fetch = async (address, { method = 'GET', body } = {}) => {
    const path = String(address).split('/api')[1] ?? '';
    const answer = await anna(method, path, body ? JSON.parse(String(body)) : undefined);
    return new Response(JSON.stringify(answer.body), { status: answer.status });
  };
  const record = (server.data[list] as Record<string, unknown>[]).find(
    (each) =>
      (each.organizationRef ?? each.id) === 'harbor-pier' &&
      each.userRef !== 'user-anna' &&
      !each.deleteDate &&
      isUpcoming(each) &&
      (list === 'plans' || !('planPrice' in own) || each.planPeriod),
  );
  Object.assign(record ?? {}, other);
  await createStore().dispatch(change(record?.id as never, own) as never);
  expect(record).toMatchObject({ ...other, ...own });
});

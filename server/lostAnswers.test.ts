/** @jest-environment node */
import { urlApi } from '@/data/api/addresses';
import { connectSession } from '@/data/api/session';
import { type AppDispatch, createStore } from '@/data/store/createStore';
import { fetchCompanyCreate } from '@/features/community/api/fetchCompanyCreate';
import { fetchMembershipInvite } from '@/features/community/api/fetchMembershipInvite';
import { fetchMembershipRequestApprove } from '@/features/community/api/fetchMembershipRequestApprove';
import { fetchEventDuplicate } from '@/features/events/api/fetchEventDuplicate';
import { fetchActivityCreate } from '@/features/feed/api/fetchActivityCreate';
import { fetchActivityReactionAdd } from '@/features/feed/api/fetchActivityReactionAdd';
import { fetchCreditOptionCreate } from '@/features/payments/api/fetchCreditOptionCreate';
import { fetchMembershipPlanAssign } from '@/features/plans/api/fetchMembershipPlanAssign';
import type { Data } from './data/data';
import { startTestServer } from './testClient';

const organizationRef = 'harbor-pier';
const findMember = ({ memberships }: Data, userRef: string) =>
  memberships.filter((each) => each.userRef === userRef && each.organizationRef === organizationRef);

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});

/** Carries the app's requests to the server as somebody's own. The first answer to a change gets lost. */
async function loseFirstAnswer(email: string) {
  const client = await server.signIn(email);
  let isLost = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method = 'GET', headers, body } = {}) => {
    const sent = body ? JSON.parse(String(body)) : undefined;
    const answer = await client(method, String(url).replace(urlApi, ''), sent, headers as Record<string, string>);
    if (method !== 'GET' && !isLost) {
      isLost = true;
      throw new TypeError('Network request failed');
    }
    return new Response(JSON.stringify(answer.body), { status: answer.status });
  });
}

test.each<[string, (dispatch: AppDispatch) => Promise<unknown>, (data: Data) => unknown[]]>([
  [
    'a company',
    (dispatch) => dispatch(fetchCompanyCreate({ company: { organizationRef, title: 'Oak' } })),
    ({ companies }) => companies,
  ],
  [
    'a copy of an event',
    (dispatch) => dispatch(fetchEventDuplicate({ eventId: server.data.events[0]!.id })),
    ({ events }) => events,
  ],
  [
    'a package of credits',
    (dispatch) => dispatch(fetchCreditOptionCreate({ creditOption: { amount: 7, organizationRef, price: 9 } })),
    ({ creditOptions }) => creditOptions,
  ],
  [
    'a post',
    (dispatch) => dispatch(fetchActivityCreate({ activity: { organizationRef, text: 'Hello', attachments: {} } })),
    ({ activities }) => activities,
  ],
  [
    'a comment',
    (dispatch) => {
      const reaction = { activityRef: server.data.activities[0]!.id, type: 'comment', data: { text: 'Nice' } } as const;
      return dispatch(fetchActivityReactionAdd({ activityId: reaction.activityRef, reaction }));
    },
    ({ activityReactions }) => activityReactions,
  ],
  [
    'an invitation',
    (dispatch) =>
      dispatch(fetchMembershipInvite({ membership: { organizationRef }, user: { email: 'new@example.com' } })),
    ({ memberships }) => memberships,
  ],
  [
    'an approval',
    (dispatch) => dispatch(fetchMembershipRequestApprove({ membershipRequestId: 'request-1' })),
    (data) => findMember(data, 'user-oskar'),
  ],
  [
    'a subscription',
    (dispatch) => {
      const [member] = findMember(server.data, 'user-grace');
      return dispatch(fetchMembershipPlanAssign({ membershipId: member!.id, planRef: 'plan-flex' }));
    },
    (data) => findMember(data, 'user-grace').filter(({ planPeriod }) => planPeriod),
  ],
])('%s whose answer got lost is sent again, made once and told as a success', async (_, sendIt, list) => {
  const store = createStore();
  connectSession(store);
  const before = list(server.data).length;
  await loseFirstAnswer('anna@example.com');
  await expect(sendIt(store.dispatch)).rejects.toThrow('Network request failed');
  expect(list(server.data)).toHaveLength(before + 1);
  await expect(sendIt(store.dispatch)).resolves.toBeDefined();
  expect(list(server.data)).toHaveLength(before + 1);
});

/** @jest-environment node */
import { urlApi } from '@/data/api/addresses';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import type { NewRecordArgs } from '@/data/api/createNewRecordThunk';
import { markDraftInUse } from '@/data/api/draftsInUse';
import { setAppStore } from '@/data/api/session';
import { storeUnconfirmedRequest } from '@/data/api/unconfirmedRequests';
import { DAY, MINUTE } from '@/data/dates/durations';
import type { Organization } from '@/data/records/organization';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { FETCH_SETTINGS_GET_SUCCESS } from '@/data/store/actions/session';
import { type AppDispatch, createStore } from '@/data/store/createStore';
import { findApplication } from '@/features/benefits/api/applications';
import { fetchBenefitCategoryCreate } from '@/features/benefits/api/benefits';
import { fetchCompanyCreate } from '@/features/community/api/fetchCompanyCreate';
import { fetchMembershipInvite } from '@/features/community/api/fetchMembershipInvite';
import { fetchMembershipRequestApprove } from '@/features/community/api/fetchMembershipRequestApprove';
import { fetchDeskCreate } from '@/features/desks/api/fetchDeskCreate';
import { findDeskBooking } from '@/features/desks/api/findDeskBooking';
import { getDeskToSave, getDeskValues } from '@/features/desks/rules/deskForm';
import { fetchEventCreate } from '@/features/events/api/fetchEventCreate';
import { fetchEventDuplicate } from '@/features/events/api/fetchEventDuplicate';
import { findEventTicket } from '@/features/events/api/findEventTicket';
import { getEventToSave, getEventValues } from '@/features/events/rules/eventForm';
import { fetchActivityCreate } from '@/features/feed/api/fetchActivityCreate';
import { fetchCommentCreate } from '@/features/feed/api/fetchCommentCreate';
import { findBillItem } from '@/features/invoices/api/findBillItem';
import { fetchGuideCreate } from '@/features/locations/api/fetchGuideCreate';
import { fetchCreditOptionCreate } from '@/features/payments/api/fetchCreditOptionCreate';
import { findCreditsChange, findPurchasedCredits } from '@/features/payments/api/findTransaction';
import { fetchMembershipPlanAssign } from '@/features/plans/api/fetchMembershipPlanAssign';
import { fetchPlanCreate } from '@/features/plans/api/fetchPlanCreate';
import { getPlanToSave, getPlanValues } from '@/features/plans/rules/planForm';
import { fetchRoomCreate } from '@/features/rooms/api/fetchRoomCreate';
import { findRoomBooking } from '@/features/rooms/api/findRoomBooking';
import { getRoomToSave, getRoomValues } from '@/features/rooms/rules/roomForm';
import { findOrder } from '@/features/shop/api/findOrder';
import { fetchVisitCreate } from '@/features/visitors/api/fetchVisitCreate';
import type { Data } from './data/data';
import { createSampleData } from './data/sampleData';
import { createLocalDateGetter } from './data/sampleDates';
import { startTestServer } from './testClient';

const organizationRef = 'harbor-pier';
const findMember = ({ memberships }: Data, userRef: string) =>
  memberships.filter((each) => each.userRef === userRef && each.organizationRef === organizationRef);

let server: Awaited<ReturnType<typeof startTestServer>>;
beforeEach(async () => {
  server = await startTestServer();
});

/**
 * Mocks `fetch`, so that it sends requests as a signed-in user. The response to the first mutation is lost, and the
 * device goes offline, unless `staysOnline` is set. The returned function restores the connection.
 */
async function loseFirstResponse(email: string, staysOnline = false) {
  const client = await server.signIn(email);
  let isLost = false;
  let isOffline = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method = 'GET', headers, body } = {}) => {
    const sent = body ? JSON.parse(String(body)) : undefined;
    const answer = await client(method, String(url).replace(urlApi, ''), sent, headers as Record<string, string>);
    if (method !== 'GET' && !isLost) {
      isLost = true;
      isOffline = !staysOnline;
      throw new TypeError('Network request failed');
    }
    if (isOffline) throw new TypeError('Network request failed');
    return new Response(JSON.stringify(answer.body), { status: answer.status });
  });
  return () => {
    isOffline = false;
  };
}

test.each<[string, (dispatch: AppDispatch) => Promise<unknown>, (data: Data) => unknown[]]>([
  [
    'a company',
    (dispatch) => dispatch(fetchCompanyCreate({ edited: { organizationRef, title: 'Oak' } })),
    ({ companies }) => companies,
  ],
  [
    'a copy of an event',
    (dispatch) => dispatch(fetchEventDuplicate({ eventId: server.data.events[0]!.id })),
    ({ events }) => events,
  ],
  [
    'a credit package',
    (dispatch) => dispatch(fetchCreditOptionCreate({ edited: { amount: 7, organizationRef, price: 9 } })),
    ({ creditOptions }) => creditOptions,
  ],
  [
    'a post',
    (dispatch) => dispatch(fetchActivityCreate({ edited: { organizationRef, text: 'Hello', attachments: {} } })),
    ({ activities }) => activities,
  ],
  [
    'a comment',
    (dispatch) => {
      const edited = { activityRef: server.data.activities[0]!.id, type: 'comment', data: { text: 'Nice' } } as const;
      return dispatch(fetchCommentCreate({ edited }));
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
    (dispatch) =>
      dispatch(fetchMembershipRequestApprove({ membershipRequestId: 'request-1', seen: { companyRef: null } })),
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
])('creates %s only once when the app retries after a lost response', async (_, sendIt, list) => {
  const store = createStore();
  setAppStore(store);
  const before = list(server.data).length;
  const restore = await loseFirstResponse('anna@example.com');
  await expect(sendIt(store.dispatch)).rejects.toThrow('Network request failed');
  restore();
  expect(list(server.data)).toHaveLength(before + 1);
  await expect(sendIt(store.dispatch)).resolves.toBeDefined();
  expect(list(server.data)).toHaveLength(before + 1);
});

test.each<[string, string, object, (id: string) => [string, string]]>([
  [
    'a company',
    '/companies/v1.0',
    { company: { organizationRef, title: 'Oak' } },
    (id) => ['POST', `/companies/v1.0/${id}/delete`],
  ],
  [
    'an invoice line',
    '/bill_items/v1.0',
    { billItem: { billRef: 'bill-10', description: 'Keys', amount: 5, quantity: 1 } },
    (id) => ['DELETE', `/bill_items/v1.0/${id}`],
  ],
  [
    'a subscription',
    '/memberships/v1.3/grace/plan/assign',
    { planRef: 'plan-flex' },
    (id) => ['DELETE', `/memberships/v1.2/${id}/plan`],
  ],
])('creates %s again for the same idempotency key if it was deleted since', async (_, path, body, getUndoing) => {
  const anna = await server.signIn('anna@example.com');
  Object.assign(findMember(server.data, 'user-grace')[0] ?? {}, { id: 'grace' });
  const send = async () => {
    const answer = await anna('POST', path, body, { 'Idempotency-Key': 'k1' });
    expect(answer.status).toBe(200);
    return Object.values(answer.body)[0] as { id: string };
  };
  const first = await send();
  expect(await send()).toEqual(first);
  expect((await anna(...getUndoing(first.id))).status).toBe(200);
  expect(await send()).not.toEqual(first);
});

const at = createLocalDateGetter('Europe/Berlin');
const booking = { deskRef: 'desk-1', memo: '', seats: 1, startDate: at(12), userRefOwner: 'user-ben' };
const times = { dateStart: Date.parse(at(12, 12)), dateEnd: Date.parse(at(12, 13)) };
const roomBooking = { ...times, roomRef: 'room-2', title: '', userRefOwner: 'user-ben' };
const order = { comment: '', organizationRef, quantity: 1, serviceRef: 'product-1' };
const paymentType = 'PAYMENT_TYPE_USER_BILL';

interface Lost {
  path: string;
  body: object;
  /** Similar requests that must not be mistaken for this one. */
  others: object[];
  find: (unconfirmedRequest: UnconfirmedRequest) => (dispatch: AppDispatch) => Promise<object | undefined>;
}

const [organization] = createSampleData().organizations as [Organization];
const date = new Date(Date.now() + 30 * DAY).toISOString();
const person = { visitorName: 'Nora', visitorSurname: 'Lind', visitorEmail: 'Nora@example.com' };

/** Uses the fields that the forms save. */
test.each<[string, ThunkCreator<NewRecordArgs<never>, unknown>, object, object, (data: Data) => object[]]>([
  [
    'room',
    fetchRoomCreate,
    getRoomToSave({ ...getRoomValues(organization), title: 'Oak' }, undefined, { organization }),
    { title: 'Oak Room' },
    ({ rooms }) => rooms,
  ],
  [
    'desk',
    fetchDeskCreate,
    getDeskToSave({ ...getDeskValues(organization), title: 'Oak' }, undefined, { organization }),
    { description: 'By the window' },
    ({ desks }) => desks,
  ],
  [
    'event',
    fetchEventCreate,
    getEventToSave({ ...getEventValues(organization, undefined, Date.parse(date)), title: 'Oak' }, undefined, {
      initial: getEventValues(organization, undefined, Date.parse(date)),
      organization,
    }),
    { location: 'Roof' },
    ({ events }) => events,
  ],
  [
    'plan',
    fetchPlanCreate,
    getPlanToSave({ ...getPlanValues(), title: 'Oak' }, { organization }),
    { price: 12 },
    ({ plans }) => plans,
  ],
  [
    'company',
    fetchCompanyCreate,
    { organizationRef, title: 'Oak' },
    { title: 'Oak Ltd' },
    ({ companies }) => companies,
  ],
  [
    'guide',
    fetchGuideCreate,
    { organizationRef, title: 'Oak', description: 'Tall', visibilityType: VISIBILITY_TYPE_PUBLIC, media: [] },
    { description: 'Very tall' },
    ({ guides }) => guides,
  ],
  [
    'credit package',
    fetchCreditOptionCreate,
    { organizationRef, amount: 7, price: 9 },
    { price: 8 },
    ({ creditOptions }) => creditOptions,
  ],
  [
    'category',
    fetchBenefitCategoryCreate,
    { organizationRef, title: 'Oak' },
    { title: 'Trees' },
    ({ benefitCategories }) => benefitCategories,
  ],
  [
    'post',
    fetchActivityCreate,
    { organizationRef, text: 'Helo', attachments: { media: [] } },
    { text: 'Hello' },
    ({ activities }) => activities,
  ],
  [
    'visit',
    fetchVisitCreate,
    { organizationRef, ...person, comment: '', date },
    { comment: 'Vegetarian' },
    ({ visits }) => visits,
  ],
])(
  'creates only one %s when a form is edited and saved again after a lost response',
  async (_, create, fields, changes, list) => {
    for (const isPlain of [false, true]) {
      server = await startTestServer(undefined, { isPlain });
      const store = createStore();
      setAppStore(store);
      store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'user-anna' } }));
      const before = list(server.data).length;
      const edited = { ...fields, ...changes };
      const save = (creation: object) => store.dispatch(create(creation as never));
      // The form is still open.
      markDraftInUse('d1');
      await loseFirstResponse('anna@example.com');
      await expect(save({ edited: fields, draft: 'd1' })).rejects.toThrow('Network request failed');
      // The response to the second request is lost, too.
      const restore = await loseFirstResponse('anna@example.com');
      await expect(save({ edited, draft: 'd1' })).rejects.toThrow('Network request failed');
      restore();
      await save({ edited, draft: 'd1' });
      expect(list(server.data)).toHaveLength(before + 1);
      expect(list(server.data).at(-1)).toMatchObject(changes);

      // Another form creates another record.
      await save({ edited: fields, draft: 'd2' });
      expect(list(server.data)).toHaveLength(before + 2);
    }
  },
);

test('finds the created post on a retry when its response was lost', async () => {
  const store = createStore();
  setAppStore(store);
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'user-anna' } }));
  await loseFirstResponse('anna@example.com', true);
  const edited = { organizationRef, text: 'Hello', attachments: {} };
  const { payload } = await store.dispatch(fetchActivityCreate({ edited }));
  expect(server.data.activities.filter(({ text }) => text === 'Hello')).toMatchObject([{ id: payload.activity.id }]);
});

test("doesn't change a record with the same name that a colleague has created in the meantime", async () => {
  const store = createStore();
  setAppStore(store);
  const { companies } = server.data;
  const fields = { organizationRef, title: 'Oak' };
  const restore = await loseFirstResponse('anna@example.com');
  await expect(store.dispatch(fetchCompanyCreate({ edited: fields, draft: 'd1' }))).rejects.toThrow(
    'Network request failed',
  );
  restore();
  // Simulate that the request never arrived, and that a colleague has created this company.
  Object.assign(companies.at(-1)!, { createDate: new Date(Date.now() + MINUTE).toISOString() });

  await store.dispatch(fetchCompanyCreate({ edited: { ...fields, title: 'Oak Ltd' }, draft: 'd1' }));
  expect(companies.slice(-2)).toMatchObject([{ title: 'Oak' }, { title: 'Oak Ltd' }]);
});

test.each<[string, Lost]>([
  [
    'a room booking',
    {
      path: '/room_bookings/v1.0',
      body: { roomBooking: { ...roomBooking, paymentType } },
      others: [{ roomBooking: { ...roomBooking, dateStart: at(12, 13), dateEnd: at(12, 14), paymentType } }],
      find: (unconfirmedRequest) => findRoomBooking({ booking: roomBooking }, unconfirmedRequest),
    },
  ],
  [
    'a desk booking',
    {
      path: '/desk_bookings/v1.1',
      body: { deskBooking: { ...booking, paymentType } },
      others: [
        { deskBooking: { ...booking, startDate: at(13), paymentType } },
        { deskBooking: { ...booking, seats: 2, paymentType } },
      ],
      find: (unconfirmedRequest) => findDeskBooking({ booking, organizationRef }, unconfirmedRequest),
    },
  ],
  [
    'an order',
    {
      path: '/service_applications/v1.0',
      body: { serviceApplication: { ...order, serviceOptionRef: 'product-1-option-1', paymentType } },
      others: [
        {
          serviceApplication: {
            ...order,
            serviceRef: 'product-2',
            serviceOptionRef: 'product-2-option-1',
            paymentType,
          },
        },
      ],
      find: (unconfirmedRequest) => {
        const option = { id: 'product-1-option-1', title: 'Option 1' };
        return findOrder({ ...order, title: 'Coffee for a Month', option }, unconfirmedRequest);
      },
    },
  ],
  [
    'purchased credits',
    {
      path: '/credit_options/v1.0/credits-1/purchase',
      body: { paymentType, transactionCredits: {} },
      others: [],
      find: (unconfirmedRequest) =>
        findPurchasedCredits({ creditOption: { amount: 10, id: 'credits-1' }, organizationRef }, unconfirmedRequest),
    },
  ],
])('finds %s after a lost response, and ignores similar records', async (_, { path, body, others, find }) => {
  const { data } = server;
  for (const product of data.products) Object.assign(product.options[0] ?? {}, { title: 'Option 1' });
  const store = createStore();
  setAppStore(store);
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'user-ben' } }));
  await loseFirstResponse('ben@example.com');
  const ben = await server.signIn('ben@example.com');
  const unconfirmedRequest = storeUnconfirmedRequest(path);

  for (const other of others) expect(await ben('POST', path, other)).toMatchObject({ status: 200 });
  expect(await store.dispatch(find(unconfirmedRequest))).toBeUndefined();
  const { body: answer, status } = await ben('POST', path, body);
  expect(status).toBe(200);
  const { id } = Object.values(answer)[0] as { id: string };
  expect(await store.dispatch(find(unconfirmedRequest))).toMatchObject({ id });
});

test('ignores cancelled bookings and tickets when it looks for the result of an unconfirmed request', async () => {
  const deleteDate = at(0);
  const dates = { dateStart: at(12, 12), dateEnd: at(12, 13) };
  const ticket = { eventRef: 'e1', role: 'attendee', userRef: 'user-ben' } as const;
  const answer = {
    roomBookings: [{ ...dates, deleteDate, id: 'b1', userOwner: { id: 'user-ben' } }],
    event: { id: 'e1' },
    eventUsers: [{ ...ticket, deleteDate, id: 't1' }],
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
  const { dispatch } = createStore();
  expect(await dispatch(findRoomBooking({ booking: roomBooking }, {} as never))).toBeUndefined();
  expect(await dispatch(findEventTicket(ticket, {} as never))).toBeUndefined();
});

test('finds the result of an unconfirmed request if the server trims texts and returns nulls', async () => {
  const made = { createDate: at(1), date: at(1), deleteDate: null, userCreatedBy: null };
  const answer = {
    transactionsCredits: [
      { ...made, amount: 5, description: 'For the flowers', type: 'TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT' },
    ],
    bill: { id: 'b1' },
    billItems: [{ ...made, amount: 5, description: 'Two lamps', quantity: 1, taxRate: null }],
    serviceApplications: [{ ...made, comment: 'Blue ones', quantity: 1, service: null, serviceOption: null }],
    benefitApplications: [{ ...made, comment: 'Is there a sauna?' }],
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
  const { dispatch } = createStore();
  const unconfirmedRequest = { date: Date.now(), userRef: 'user-ben' } as never;
  const option = { id: 'o1', title: 'Small' };
  const gift = { amount: 5, description: 'For the flowers ', isExpiring: false, transactions: { companyRef: 'oak' } };
  const found = [
    await dispatch(findCreditsChange(gift, unconfirmedRequest)),
    await dispatch(
      findBillItem({ amount: 5, billRef: 'b1', description: 'Two lamps ', quantity: 1 }, unconfirmedRequest),
    ),
    await dispatch(findOrder({ ...order, comment: 'Blue ones ', option, title: 'Lamp' }, unconfirmedRequest)),
    await dispatch(findApplication({ benefitRef: 'b1', comment: ' Is there a sauna?' }, unconfirmedRequest)),
  ];
  expect(found).not.toContain(undefined);
});

test('creates two comments when a user sends the same text twice, even after a failed request', async () => {
  const store = createStore();
  setAppStore(store);
  store.dispatch(FETCH_SETTINGS_GET_SUCCESS({ payload: { userRef: 'user-anna' } }));
  const activityRef = server.data.activities[0]!.id;
  // The page stays open, so its draft key doesn't change.
  const say = (text: string, draft = 'd1') =>
    store.dispatch(fetchCommentCreate({ edited: { activityRef, type: 'comment', data: { text } }, draft }));
  const comments = server.data.activityReactions.length;
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  await expect(say('Hm')).rejects.toThrow('Network request failed');
  await loseFirstResponse('anna@example.com', true);
  await say('Hello', 'd2');
  for (const text of ['Any news?', 'Any news?']) await say(text);
  expect(server.data.activityReactions).toHaveLength(comments + 3);
});

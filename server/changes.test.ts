/** @jest-environment node */

import type { Edit } from '@/data/api/createEditThunk';
import { editCompany } from '@/data/calls/editCompany';
import { editIntegrationAccount } from '@/data/calls/editIntegrationAccount';
import { editMembership } from '@/data/calls/editMembership';
import { editSettings } from '@/data/calls/editSettings';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { fetchPlanDelete } from '@/data/calls/fetchPlanDelete';
import { fetchPlanGet } from '@/data/calls/fetchPlanGet';
import { saveFields } from '@/data/calls/saveFields';
import { HOUR } from '@/data/dates/durations';
import type { Bill } from '@/data/records/bill';
import type { Company } from '@/data/records/company';
import { getAccountId, type IntegrationService } from '@/data/records/integrationServices';
import { ADMIN_ROLE_TYPE, type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { UnsavedField } from '@/data/records/unsavedField';
import { FIELDS_CHANGED } from '@/data/store/actions/drafts';
import { createStore } from '@/data/store/createStore';
import { fetchCompanyDelete } from '@/features/community/api/fetchCompanyDelete';
import { fetchCompanyMembershipAdd } from '@/features/community/api/fetchCompanyMembershipAdd';
import { fetchCompanyMembershipsAdd } from '@/features/community/api/fetchCompanyMembershipsAdd';
import { fetchMembershipDeleteNonmember } from '@/features/community/api/fetchMembershipDeleteNonmember';
import { fetchMembershipInviteAgain } from '@/features/community/api/fetchMembershipInviteAgain';
import { getShownCompanyRefs, getShownMembers } from '@/features/community/rules/shownCompanies';
import { editDesk } from '@/features/desks/api/editDesk';
import { editDeskBooking } from '@/features/desks/api/editDeskBooking';
import { fetchDeskGet } from '@/features/desks/api/fetchDeskGet';
import { editEvent } from '@/features/events/api/editEvent';
import { fetchEventGet } from '@/features/events/api/fetchEventGet';
import { fetchIntegrationsAccountConnect } from '@/features/integrations/api/accountCalls';
import { editBillItem } from '@/features/invoices/api/editBillItem';
import { fetchBillDelete } from '@/features/invoices/api/fetchBillDelete';
import { fetchBillFinalize } from '@/features/invoices/api/fetchBillFinalize';
import { fetchBillItemDelete } from '@/features/invoices/api/fetchBillItemDelete';
import { fetchBillItemsGet } from '@/features/invoices/api/fetchBillItemsGet';
import { getShownBill } from '@/features/invoices/rules/shownBill';
import { editGuide } from '@/features/locations/api/editGuide';
import { editOrganization } from '@/features/locations/api/editOrganization';
import { fetchGuideGet } from '@/features/locations/api/fetchGuideGet';
import { fetchMembershipCompanyDelete } from '@/features/membership/api/fetchMembershipCompanyDelete';
import { editCreditOption } from '@/features/payments/api/editCreditOption';
import { editCompanyPlan } from '@/features/plans/api/editCompanyPlan';
import { editMembershipPlan } from '@/features/plans/api/editMembershipPlan';
import { editPlan } from '@/features/plans/api/editPlan';
import { fetchCompanyPlanAssign } from '@/features/plans/api/fetchCompanyPlanAssign';
import { fetchCompanyPlanDeactivate } from '@/features/plans/api/fetchCompanyPlanDeactivate';
import { fetchMembershipPlanAssign } from '@/features/plans/api/fetchMembershipPlanAssign';
import { editRoom } from '@/features/rooms/api/editRoom';
import { editRoomBooking } from '@/features/rooms/api/editRoomBooking';
import { fetchBookingGet } from '@/features/rooms/api/fetchBookingGet';
import { fetchRoomGet } from '@/features/rooms/api/fetchRoomGet';
import { getBookingFormValues } from '@/features/rooms/rules/bookingEdit';
import { editAltCurrency } from '@/features/settings/api/editAltCurrency';
import { productThunks } from '@/features/shop/api/products';
import { editVisit } from '@/features/visitors/api/editVisit';
import type { Data } from './data/data';
import { leaveLocation } from './departures';
import { findIntegrationAccount } from './integrationAccounts';
import { addMember, moveToCompany } from './members';
import { addInvoiceLine } from './money/invoices';
import { endSubscription } from './money/subscriptions';
import { startTestServer } from './testClient';

type Lists = { [Name in keyof Data as Data[Name] extends object[] ? Name : never]: Data[Name] };

/** Saves the user's edit `own` after another user has saved `other`. */
const changes: [keyof Lists, (id: never, own: Edit<object>) => unknown, own: object, other: object][] = [
  ['companies', (companyId, own) => editCompany({ companyId, ...own }), { notes: 'Mine' }, { title: 'Theirs' }],
  ['companies', (companyId, own) => editCompanyPlan({ companyId, ...own }), { planPrice: 7 }, { planCredits: 9 }],
  ['deskBookings', (deskBookingId, own) => editDeskBooking({ deskBookingId, ...own }), { memo: 'Mine' }, {}],
  ['desks', (deskId, own) => editDesk({ deskId, ...own }), { title: 'Mine' }, { description: 'Theirs' }],
  ['events', (eventId, own) => editEvent({ eventId, ...own }), { title: 'Mine' }, { location: 'Theirs' }],
  ['guides', (guideId, own) => editGuide({ guideId, ...own }), { title: 'Mine' }, { description: 'Theirs' }],
  [
    'memberships',
    (membershipId, own) => editMembership({ membershipId, ...own }),
    { notes: 'Mine' },
    { roleType: 'MEMBER_ROLE_TYPE' },
  ],
  [
    'memberships',
    (membershipId, own) => editMembershipPlan({ membershipId, ...own }),
    { planPrice: 7 },
    { planCredits: 9 },
  ],
  [
    'organizations',
    (organizationId, own) => editOrganization({ organizationId, ...own }),
    { title: 'Mine' },
    { wifiPassword: 'Theirs' },
  ],
  ['plans', (planId, own) => editPlan({ planId, ...own }), { title: 'Mine' }, { price: 9 }],
  ['rooms', (roomId, own) => editRoom({ roomId, ...own }), { title: 'Mine' }, { numberOfSeats: 9 }],
  ['visits', (visitId, own) => editVisit({ visitId, ...own }), { comment: 'Mine' }, {}],
];

const isUpcoming = ({ startDate, date = startDate }: { startDate?: string; date?: string }) =>
  !date || Date.parse(date) > Date.now();

let server: Awaited<ReturnType<typeof startTestServer>>;
/**
 * Called right before and after the server handles a mutation, to simulate changes by other users and lost responses.
 */
let beforeSending: () => void;
let afterSending: () => void;
beforeEach(async () => {
  beforeSending = () => undefined;
  afterSending = () => undefined;
  server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  global.fetch = async (address, { method = 'GET', body } = {}) => {
    if (method !== 'GET') beforeSending();
    const path = String(address).split('/api')[1] ?? '';
    const answer = await anna(method, path, body ? JSON.parse(String(body)) : undefined);
    if (method !== 'GET') afterSending();
    return new Response(JSON.stringify(answer.body), { status: answer.status });
  };
});

test.each(changes)('saving %s succeeds after a lost response, and keeps changes by other users', async (...row) => {
  const [list, change, own, other] = row;
  afterSending = () => {
    afterSending = () => undefined;
    throw new TypeError('Network request failed');
  };
  const record = (server.data[list] as Record<string, unknown>[]).find(
    (each) =>
      (each.organizationRef ?? each.id) === 'harbor-pier' &&
      each.userRef !== 'user-anna' &&
      !each.deleteDate &&
      isUpcoming(each) &&
      (list === 'plans' || !('planPrice' in own) || each.planPeriod),
  );
  const opened = { ...record };
  Object.assign(record ?? {}, other);
  await createStore().dispatch(change(record?.id as never, { opened, edited: own }) as never);
  expect(record).toMatchObject({ ...other, ...own });
});

test.each<[UnsavedField['record'], string, () => Record<string, unknown>]>([
  ['company', 'billAutoPay', () => findCompany('brightside') as never],
  ['membership', 'billAutoPay', () => findMember('ben') as never],
  ['organization', 'eventsEnabled', () => server.data.organizations[0] as never],
])('keeps the new value of a %s setting when the request or its response is lost', async (record, name, read) => {
  const store = createStore();
  await store.dispatch(fetchOrganizationGet({ organizationId: 'harbor-pier' }));
  await store.dispatch(fetchCompanyGet({ companyId: 'brightside' }));
  await readMember(store.dispatch, 'ben');
  const id = String(read().id);
  const isOn = !read()[name];
  const isShown = () => {
    const { companiesReducers, membershipsReducers, organizationsReducers } = store.getState();
    const records: object[] = [
      ...companiesReducers.companies,
      ...membershipsReducers.memberships,
      ...organizationsReducers.organizations,
    ];
    return records.some((each) => 'id' in each && String(each.id) === id && Reflect.get(each, name) === isOn);
  };
  const lose = () => {
    throw new TypeError('Network request failed');
  };
  const field = { key: 'switch', record, id, name, value: isOn, date: Date.now() };
  const save = () => store.dispatch(saveFields([field]));
  store.dispatch(FIELDS_CHANGED({ fields: [field] }));

  beforeSending = lose;
  expect(await save()).toHaveLength(1);
  expect([read()[name] === isOn, isShown()]).toEqual([false, true]);

  beforeSending = () => undefined;
  afterSending = lose;
  expect(await save()).toHaveLength(1);
  expect([read()[name] === isOn, isShown()]).toEqual([true, true]);

  afterSending = () => undefined;
  expect(await save()).toEqual([]);
  expect([store.getState().draftsReducers.fields, isShown()]).toEqual([[], true]);
});

const createAccountField = (
  service: IntegrationService,
  field: Pick<UnsavedField, 'name' | 'value' | 'seen'>,
): UnsavedField => ({
  key: field.name,
  record: 'account',
  id: getAccountId(service, 'harbor-pier'),
  date: Date.now(),
  ...field,
});

test('saves an edited text without a conflict if the server had trimmed the original', async () => {
  const [location] = server.data.organizations;
  Object.assign(location!, { bankDetails: 'DE12', billingAddress: 'Pier 7' });
  const { dispatch } = createStore();
  const organizationId = location!.id;
  await dispatch(editSettings({ organizationId, opened: { bankDetails: 'DE12 ' }, edited: { bankDetails: 'DE13 ' } }));
  expect(location).toMatchObject({ bankDetails: 'DE13', billingAddress: 'Pier 7' });
});

test('asks the user to confirm a change only once if the request gets lost', async () => {
  beforeSending = () => {
    beforeSending = () => undefined;
    throw new TypeError('Network request failed');
  };
  const [room] = server.data.rooms;
  const check = jest.fn();
  await createStore().dispatch(editRoom({ roomId: room!.id, edited: { isMoneyEnabled: false }, check }));
  expect(room?.isMoneyEnabled).toBe(false);
  expect(check).toHaveBeenCalledTimes(1);
});

test('keeps both add-ons when two administrators each add one to a subscription', async () => {
  const company = findCompany('brightside');
  const opened = company.planAddons ?? [];
  const [mine, theirs] = [
    { id: 'mine', title: 'Parking', amount: 50 },
    { id: 'theirs', title: 'Locker', amount: 10 },
  ];
  company.planAddons = [...opened, theirs];
  const edit = { opened: { planAddons: opened }, edited: { planAddons: [...opened, mine] } };
  await createStore().dispatch(editCompanyPlan({ companyId: company.id, ...edit }));
  expect(company.planAddons.map(({ id }) => id).sort()).toEqual(
    [...opened.map(({ id }) => id), 'mine', 'theirs'].sort(),
  );
});

test('keeps both edits when two administrators change different fields of an invoice line', async () => {
  const { dispatch } = createStore();
  const line = { type: 'BILL_ITEM_TYPE_CUSTOM', amount: 10, grossAmount: 10, currencyCode: 'EUR', quantity: 1 };
  const kept = addInvoiceLine(server.data, findDraft(), { ...line, id: 'new', description: 'Kees' });
  const ofLine = { billId: kept.billRef, id: 'new', opened: { ...kept } };
  Object.assign(kept, { amount: 90 });
  await dispatch(editBillItem({ ...ofLine, edited: { description: 'Keys' } }));
  expect(kept).toMatchObject({ amount: 90, description: 'Keys' });
  server.data.billItems = [];
  await expect(dispatch(editBillItem({ ...ofLine, edited: {} }))).rejects.toMatchObject({ status: 404 });
});

/**
 * Fields that depend on each other. Two users open a form with the values `found`. One saves `other`, then the other
 * saves `own`.
 */
const pairs: [
  keyof Lists,
  change: (id: never, own: Edit<object>) => unknown,
  found: object,
  other: object,
  own: object,
][] = [
  [
    'events',
    (eventId, own) => editEvent({ eventId, ...own }),
    { startDate: '2027-07-15T08:00:00.000Z', endDate: '2027-07-15T10:00:00.000Z' },
    { startDate: '2027-07-16T08:00:00.000Z', endDate: '2027-07-16T10:30:00.000Z' },
    { startDate: '2027-07-15T08:30:00.000Z' },
  ],
  [
    'rooms',
    (roomId, own) => editRoom({ roomId, ...own }),
    { bookingStepMinutes: 15, minimumTime: 30, maximumTime: 60 },
    { bookingStepMinutes: 60, minimumTime: 120, maximumTime: 240 },
    { maximumTime: 180 },
  ],
  ...(['', 'Public'] as const).map((schedule): (typeof pairs)[number] => [
    'organizations',
    (organizationId, own) => editSettings({ organizationId, ...own }),
    { [`roomBooking${schedule}FromTime`]: '8:0:00', [`roomBooking${schedule}UntilTime`]: '18:0:00' },
    { [`roomBooking${schedule}FromTime`]: '14:0:00', [`roomBooking${schedule}UntilTime`]: '20:0:00' },
    { [`roomBooking${schedule}UntilTime`]: '12:0:00' },
  ]),
];

test.each(pairs)('saves dependent fields of %s together after a conflict', async (list, change, found, other, own) => {
  const record = (server.data[list] as { id: string; organizationRef?: string }[]).find(
    ({ id, organizationRef = id }) => organizationRef === 'harbor-pier',
  ) ?? { id: '' };
  Object.assign(record, other);
  await createStore().dispatch(change(record.id as never, { opened: found, edited: { ...found, ...own } }) as never);
  expect(record).toMatchObject({ ...found, ...own });
});

test('applies all terms of a newly selected plan, even if another administrator has changed them', async () => {
  const opened = { ...findCompany('brightside') };
  Object.assign(findCompany('brightside'), { planCredits: 900 });
  const edited = { ...opened, planRef: 'plan-flex', planPrice: 120 };
  await createStore().dispatch(editCompanyPlan({ companyId: 'brightside', opened, edited }));
  expect(findCompany('brightside')).toMatchObject({
    planRef: 'plan-flex',
    planPrice: 120,
    planCredits: opened.planCredits,
  });
});

test('rejects new terms of a subscription if its first period has begun since the form was opened', async () => {
  const { planIntervalDateStart, ...record } = findCompany('brightside');
  const edit = { record, opened: { planPrice: record.planPrice }, edited: { planPrice: 7 } };
  const saving = createStore().dispatch(editCompanyPlan({ companyId: record.id, ...edit }));
  await expect(saving).rejects.toMatchObject({ type: 'EXCEPTION_CHANGED_MEANWHILE' });
});

test('keeps a feed restricted to members when a stale settings page changes who may post', async () => {
  const organization = findLocation();
  const levels = { streamVisibilityType: 'public', streamPostPermissionType: 'public' } as const;
  Object.assign(organization, levels);
  const store = createStore();
  await store.dispatch(fetchOrganizationGet({ organizationId: 'harbor-pier' }));
  Object.assign(organization, { streamVisibilityType: 'members', streamPostPermissionType: 'members' });
  const edited = { streamPostPermissionType: 'admins' } as const;
  await store.dispatch(editSettings({ organizationId: 'harbor-pier', edited }));
  expect(organization).toMatchObject({ ...edited, streamVisibilityType: 'members' });
});

test('removes deleted events and guides from the store when they are refetched', async () => {
  const { dispatch, getState } = createStore();
  const event = server.data.events.find(({ organizationRef }) => organizationRef === 'harbor-pier')!;
  const guide = server.data.guides.find(({ organizationRef }) => organizationRef === 'harbor-pier')!;
  const ask = () =>
    Promise.allSettled([
      dispatch(fetchEventGet({ eventId: event.id })),
      dispatch(fetchGuideGet({ guideId: guide.id })),
    ]);
  const getStored = () => [getState().eventsReducers.events.length, getState().guidesReducers.guides.length];
  await ask();
  expect(getStored()).toEqual([1, 1]);
  for (const gone of [event, guide]) Object.assign(gone, { deleteDate: new Date().toISOString() });
  await ask();
  expect(getStored()).toEqual([0, 0]);
});

test('saving an option of an integration keeps options that another administrator has set', async () => {
  const location = findLocation();
  Object.assign(findIntegrationAccount(server.data, location, 'MAILCHIMP') ?? {}, { listId: 'audience-3' });
  const id = getAccountId('MAILCHIMP', location.id);
  await createStore().dispatch(editIntegrationAccount({ id, edited: { adminTagSyncEnabled: true } }));
  const kept = { adminTagSyncEnabled: true, listId: 'audience-3' };
  expect(findIntegrationAccount(server.data, location, 'MAILCHIMP')).toMatchObject(kept);
});

test('saves the selected option of an integration along with a switch that was changed after it', async () => {
  const location = findLocation();
  const account = findIntegrationAccount(server.data, location, 'KISI')!;
  Object.assign(account, { placeId: 7, notifyEnabled: true });
  const seen = { domain: account.domain };
  await createStore().dispatch(
    saveFields([
      createAccountField('KISI', { name: 'placeId', value: 12, seen: { ...seen, placeId: 7 } }),
      createAccountField('KISI', { name: 'notifyEnabled', value: false, seen: { ...seen, placeId: 12 } }),
    ]),
  );
  expect(account).toMatchObject({ placeId: 12, notifyEnabled: false });
});

test('saves only switches that were changed after another administrator had replaced the account of a gateway', async () => {
  const account = findIntegrationAccount(server.data, findLocation(), 'STRIPE')!;
  Object.assign(account, { accountName: 'New Ltd', eventEnabled: true, serviceEnabled: true });
  const failures = await createStore().dispatch(
    saveFields([
      createAccountField('STRIPE', { name: 'eventEnabled', value: false, seen: { accountName: 'Old Ltd' } }),
      createAccountField('STRIPE', { name: 'serviceEnabled', value: false, seen: { accountName: 'New Ltd' } }),
    ]),
  );
  expect(failures).toMatchObject([{ field: { name: 'eventEnabled' }, error: { type: 'EXCEPTION_CHANGED_MEANWHILE' } }]);
  expect(account).toMatchObject({ eventEnabled: true, serviceEnabled: false });
});

test('rejects the connection of an integration if another administrator has connected it already', async () => {
  const getAccount = () => structuredClone(findIntegrationAccount(server.data, findLocation(), 'KISI'));
  const theirs = getAccount();
  const sent = { organizationId: 'harbor-pier', domain: 'pier', email: 'a@example.com', password: 'x' };
  const second = createStore().dispatch(fetchIntegrationsAccountConnect('KISI')(sent));
  await expect(second).rejects.toMatchObject({ type: 'EXCEPTION_CHANGED_MEANWHILE' });
  expect([theirs, getAccount()]).toEqual([expect.any(Object), theirs]);
});

test('rejects a new price if another user has changed the item, but accepts edits of other fields', async () => {
  const { dispatch } = createStore();
  const ofLocation = { organizationId: 'harbor-pier' };
  const changed = { type: 'EXCEPTION_CHANGED_MEANWHILE' };
  const line = { type: 'BILL_ITEM_TYPE_CUSTOM', amount: 10, grossAmount: 10, currencyCode: 'EUR', quantity: 1 };
  const billItem = addInvoiceLine(server.data, findDraft(), { ...line, id: 'new', description: 'Cleaning' });
  const ofLine = { billId: billItem.billRef, id: 'new', opened: { ...billItem } };
  Object.assign(billItem, { description: 'Projector' });
  await expect(dispatch(editBillItem({ ...ofLine, edited: { amount: 90 } }))).rejects.toMatchObject(changed);
  expect(billItem.amount).toBe(10);
  Object.assign(billItem, { amount: 60 });
  await dispatch(editBillItem({ ...ofLine, edited: { description: 'Big Projector' } }));
  expect(billItem).toMatchObject({ amount: 60, description: 'Big Projector' });
  await expect(dispatch(editBillItem({ ...ofLine, edited: { quantity: 9 } }))).rejects.toMatchObject(changed);

  const [altCurrency] = findLocation().altCurrencies ?? [];
  const opened = { ...altCurrency!, isAutoUpdate: true };
  Object.assign(altCurrency!, { isAutoUpdate: false, exchangeRate: 1.5 });
  const ofCurrency = { ...ofLocation, id: opened.id, opened };
  await dispatch(editAltCurrency({ ...ofCurrency, edited: opened }));
  const edited = { ...opened, exchangeRate: 1.2 };
  await expect(dispatch(editAltCurrency({ ...ofCurrency, edited }))).rejects.toMatchObject(changed);
  expect(altCurrency).toMatchObject({ isAutoUpdate: false, exchangeRate: 1.5 });

  const booking = server.data.roomBookings.find(({ dateStart }) => Date.parse(dateStart) > Date.now())!;
  const found = getBookingFormValues((await dispatch(fetchBookingGet({ bookingId: booking.id }))).payload.roomBooking);
  const ofBooking = { bookingId: booking.id, isAdmin: true, getEstimate: () => ({}), opened: found };
  booking.dateEnd = new Date(found.range.to + HOUR).toISOString();
  await expect(dispatch(editRoomBooking({ ...ofBooking, edited: { priceMoney: '5' } }))).rejects.toMatchObject(changed);
});

/**
 * Items for sale: their fields when the user opened them, changes by another user since then, and edits that must
 * therefore fail.
 */
const deals: [keyof Lists, (id: never, own: Edit<object>) => unknown, found: object, other: object, own: object[]][] = [
  [
    'creditOptions',
    (id, own) => editCreditOption({ id, organizationId: 'harbor-pier', ...own }),
    { amount: 10, price: 20 },
    // Otherwise, buyers could get 10 credits for the price of 1.
    { amount: 1, price: 2 },
    [{ amount: 12 }, { price: 60 }],
  ],
  [
    'plans',
    (planId, own) => editPlan({ planId, ...own }),
    { credits: 10, price: 120, discountEvent: 0 },
    { credits: 200, price: 500 },
    [{ credits: 12 }, { price: 130 }, { discountEvent: 50 }],
  ],
  [
    'rooms',
    (roomId, own) => editRoom({ roomId, ...own }),
    { numberOfSeats: 4, priceMoney: 20 },
    { numberOfSeats: 60, priceMoney: 150 },
    [{ numberOfSeats: 6 }, { priceMoney: 25 }],
  ],
  [
    'desks',
    (deskId, own) => editDesk({ deskId, ...own }),
    { seats: 1, moneyPrice: 20 },
    { seats: 6, moneyPrice: 110 },
    [{ seats: 2 }, { moneyPrice: 25 }],
  ],
  [
    'events',
    (eventId, own) => editEvent({ eventId, ...own }),
    { title: 'Breakfast', moneyPrice: 10 },
    { title: 'Gala', moneyPrice: 150 },
    [{ title: 'Big Breakfast' }, { moneyPrice: 12 }],
  ],
  [
    'products',
    (id, own) => productThunks.edit({ id, ...own }),
    { options: [{ id: 'parcels', title: 'Five Parcels', isMoneyEnabled: true, priceMoney: 20 }] },
    { options: [{ id: 'parcels', title: 'Fifty Parcels', isMoneyEnabled: true, priceMoney: 180 }] },
    [{ options: [{ id: 'parcels', title: 'Five Parcels', isMoneyEnabled: true, priceMoney: 25 }] }],
  ],
  [
    'companies',
    (companyId, own) => editCompanyPlan({ companyId, ...own }),
    { planAddons: [{ id: 'parking', title: 'Parking', amount: 50 }] },
    { planAddons: [{ id: 'parking', title: 'Garage', amount: 250 }] },
    [{ planAddons: [{ id: 'parking', title: 'Parking', amount: 60 }] }],
  ],
];

test.each(deals)('rejects a new price or content of %s if another user has changed either', async (...deal) => {
  const [list, change, found, other, own] = deal;
  const record = (server.data[list] as Record<string, unknown>[]).find(
    ({ deleteDate, id, organizationRef }) =>
      organizationRef === 'harbor-pier' && !deleteDate && (list !== 'companies' || id === 'brightside'),
  )!;
  Object.assign(record, found);
  const opened = { ...record };
  const save = (edited: object) => createStore().dispatch(change(record.id as never, { opened, edited }) as never);
  Object.assign(record, other);
  for (const edited of own) await expect(save(edited)).rejects.toMatchObject({ type: 'EXCEPTION_CHANGED_MEANWHILE' });
  expect(record).toMatchObject(other);

  for (const edited of own) {
    Object.assign(record, found);
    await save(edited);
    expect(record).toMatchObject({ ...found, ...edited });
  }
});

test('keeps a product in the store if moving it to a deleted category fails', async () => {
  const { dispatch, getState } = createStore();
  const [product] = server.data.products;
  const ofProduct = { id: product!.id, opened: { ...product! }, edited: { serviceCategoryRef: 'deleted' } };
  await expect(dispatch(productThunks.edit(ofProduct))).rejects.toMatchObject({ status: 404 });
  expect(getState().productsReducers.products.map(({ id }) => id)).toEqual([product!.id]);
});

test('changes a price even if the server omits fields that the form shows as 0', async () => {
  const plan = server.data.plans.find(({ organizationRef }) => organizationRef === 'harbor-pier')!;
  const opened = { ...plan, dayPasses: 0, discountEvent: 0 };
  Object.assign(plan, { dayPasses: undefined, discountEvent: undefined });
  await createStore().dispatch(editPlan({ planId: plan.id, opened, edited: { ...opened, price: 130 } }));
  expect(plan.price).toBe(130);
});

const findLocation = () => server.data.organizations.find(({ id }) => id === 'harbor-pier') as Organization;
const findCompany = (companyRef: string) => server.data.companies.find(({ id }) => id === companyRef) as Company;
const findMember = (person: string) =>
  server.data.memberships.find(
    ({ organizationRef, userRef }) => organizationRef === 'harbor-pier' && userRef === `user-${person}`,
  ) as Membership;
const findDraft = () =>
  server.data.bills.find(({ finalizeDate, isActive, isPrepaid }) => !finalizeDate && !isActive && !isPrepaid) as Bill;

type Dispatch = ReturnType<typeof createStore>['dispatch'];

/**
 * Decisions based on values that were shown to the user: a name, a function that loads the values and returns the
 * request, and a change by another user.
 */
const decisions: [string, (dispatch: Dispatch) => Promise<() => Promise<unknown>>, () => void][] = [
  ...[fetchBillFinalize, fetchBillDelete].map((decide): (typeof decisions)[number] => [
    'issuing or deleting an invoice',
    async (dispatch) => {
      const { id: billId } = findDraft();
      const seen = getShownBill((await dispatch(fetchBillItemsGet({ billId }))).payload);
      return () => dispatch(decide({ billId, seen }));
    },
    () => {
      const line = { id: 'new', type: 'BILL_ITEM_TYPE_CUSTOM', amount: 900, grossAmount: 900, currencyCode: 'EUR' };
      addInvoiceLine(server.data, findDraft(), line);
    },
  ]),
  [
    'deleting an invoice line',
    async () => {
      const line = { type: 'BILL_ITEM_TYPE_CUSTOM', amount: 10, grossAmount: 10, currencyCode: 'EUR' };
      const billItem = { ...addInvoiceLine(server.data, findDraft(), { ...line, id: 'new' }) };
      return () => createStore().dispatch(fetchBillItemDelete({ billItem }));
    },
    () => Object.assign(server.data.billItems.find(({ id }) => id === 'new') ?? {}, { grossAmount: 90 }),
  ],
  [
    'making a member the manager of their company',
    async (dispatch) => {
      const opened = await readMember(dispatch, 'jonas');
      const edited = { companyPermission: USER_COMPANY_MANAGER } as const;
      return () => dispatch(editMembership({ membershipId: opened.id, opened, edited }));
    },
    () => moveToCompany(server, findMember('jonas'), 'tidewater'),
  ],
  [
    'removing a member from their company',
    async (dispatch) => {
      const { companyRef, companyPermission, id: membershipId } = await readMember(dispatch, 'jonas');
      return () => dispatch(fetchMembershipCompanyDelete({ membershipId, seen: { companyPermission, companyRef } }));
    },
    () => moveToCompany(server, findMember('jonas'), 'tidewater'),
  ],
  [
    'making a member an administrator',
    async (dispatch) => {
      const opened = await readMember(dispatch, 'ben');
      const edited = { roleType: ADMIN_ROLE_TYPE } as const;
      return () => dispatch(editMembership({ membershipId: opened.id, opened, edited }));
    },
    () => leaveLocation(server, findMember('ben')),
  ],
  [
    'resending an invitation',
    async (dispatch) => {
      const membership = await readMember(dispatch, 'ben');
      return () => dispatch(fetchMembershipInviteAgain({ membershipId: membership.id, membership }));
    },
    () => leaveLocation(server, findMember('ben')),
  ],
  [
    'deleting a nonmember',
    async (dispatch) => {
      const { id: membershipId } = findMember('liam');
      return () => dispatch(fetchMembershipDeleteNonmember({ membershipId }));
    },
    () => addMember(server, findMember('liam')),
  ],
  [
    'adding a member to a company',
    async (dispatch) => {
      const member = await readMember(dispatch, 'ben');
      const seen = getShownCompanyRefs([member]);
      return () => dispatch(fetchCompanyMembershipAdd({ companyId: 'brightside', membershipId: member.id, seen }));
    },
    () => moveToCompany(server, findMember('ben'), 'tidewater'),
  ],
  [
    'adding several members to a company',
    async (dispatch) => {
      const seen = getShownCompanyRefs([await readMember(dispatch, 'ben'), await readMember(dispatch, 'elif')]);
      const members = { companyId: 'brightside', organizationId: 'harbor-pier', seen };
      return () => dispatch(fetchCompanyMembershipsAdd(members));
    },
    () => moveToCompany(server, findMember('ben'), 'tidewater'),
  ],
  ...[false, true].map((deleteMemberships): (typeof decisions)[number] => [
    'deleting a company',
    async (dispatch) => {
      const companyId = 'brightside';
      const seen = getShownMembers((await dispatch(fetchMembershipsCompanyGet({ companyId }))).payload.memberships);
      return () => dispatch(fetchCompanyDelete({ companyId, deleteMemberships, seen }));
    },
    () => moveToCompany(server, findMember('ben'), 'brightside'),
  ]),
  [
    'assigning a plan to a company',
    async (dispatch) => {
      endSubscription(server.data, findCompany('brightside'));
      const terms = { planPeriod: 'MONTH', planPrice: 90, planTitle: 'Studio' } as const;
      return () => dispatch(fetchCompanyPlanAssign({ companyId: 'brightside', ...terms }));
    },
    () => Object.assign(findCompany('brightside'), { deleteDate: '2027-06-16T08:00:00Z' }),
  ],
  [
    'assigning a plan to a member',
    async (dispatch) => {
      const { id: membershipId } = findMember('grace');
      return () => dispatch(fetchMembershipPlanAssign({ membershipId, planRef: 'plan-flex' }));
    },
    () => leaveLocation(server, findMember('grace')),
  ],
  [
    'cancelling a subscription',
    async (dispatch) => {
      const { subscriptionRef, id: companyId } = await readCompany(dispatch);
      return () => dispatch(fetchCompanyPlanDeactivate({ companyId, seen: { subscriptionRef } }));
    },
    () => Object.assign(findCompany('brightside'), { subscriptionRef: 'another' }),
  ],
  [
    'changing a subscription',
    async (dispatch) => {
      const opened = await readCompany(dispatch);
      return () => dispatch(editCompanyPlan({ companyId: opened.id, opened, edited: { planPrice: 1 } }));
    },
    () => Object.assign(findCompany('brightside'), { subscriptionRef: 'another' }),
  ],
  [
    'changing the price of a subscription to another plan',
    async (dispatch) => {
      const opened = await readCompany(dispatch);
      return () => dispatch(editCompanyPlan({ companyId: opened.id, opened, edited: { planPrice: 550 } }));
    },
    () => Object.assign(findCompany('brightside'), { planRef: 'another', planPrice: 120 }),
  ],
  [
    'changing the price of a subscription from its next renewal',
    async (dispatch) => {
      const opened = await readCompany(dispatch);
      return () => dispatch(editCompanyPlan({ companyId: opened.id, opened, edited: { planPrice: 550 } }));
    },
    () => {
      const { planNextIntervalDateStart: planIntervalDateStart } = findCompany('brightside');
      Object.assign(findCompany('brightside'), { planIntervalDateStart });
    },
  ],
];

const readMember = async (dispatch: Dispatch, person: string) =>
  (await dispatch(fetchMembershipGet({ membershipId: findMember(person).id }))).payload.membership;
const readCompany = async (dispatch: Dispatch) =>
  (await dispatch(fetchCompanyGet({ companyId: 'brightside' }))).payload.company;

describe.each(decisions)('%s', (_, read, change) => {
  test.each(['before', 'while'])('fails if another user changes the shown values %s it is sent', async (time) => {
    const decide = await read(createStore().dispatch);
    const { billItems, bills, companies, memberships } = server.data;
    const getKept = () => JSON.stringify([billItems, bills, companies, memberships]);
    let kept = '';
    const interfere = () => {
      change();
      kept = getKept();
    };
    if (time === 'before') interfere();
    else beforeSending = interfere;
    await expect(decide()).rejects.toMatchObject({ type: 'EXCEPTION_CHANGED_MEANWHILE' });
    expect(getKept()).toBe(kept);
  });
});

test.each(['before', 'while'])('rejects edits of a subscription that is cancelled %s they are sent', async (time) => {
  const { dispatch } = createStore();
  const opened = await readCompany(dispatch);
  const companyId = opened.id;
  const end = () => endSubscription(server.data, findCompany(companyId));
  if (time === 'before') end();
  else beforeSending = end;
  await expect(dispatch(editCompanyPlan({ companyId, opened, edited: { planPrice: 1 } }))).rejects.toMatchObject({
    type: 'EXCEPTION_SUBSCRIPTION_NOT_FOUND',
  });
});

test('removes deleted rooms, desks and plans from the store when they are refetched or deleted again', async () => {
  const { dispatch, getState } = createStore();
  const [[room], [desk], [plan]] = [server.data.rooms, server.data.desks, server.data.plans];
  const look = async () => {
    await Promise.allSettled([
      dispatch(fetchRoomGet({ roomId: room!.id })),
      dispatch(fetchDeskGet({ deskId: desk!.id })),
      dispatch(fetchPlanGet({ planId: plan!.id })),
    ]);
    const { desksReducers, plansReducers, roomsReducers } = getState();
    return [roomsReducers.rooms, desksReducers.desks, plansReducers.plans].map(({ length }) => length);
  };
  expect(await look()).toEqual([1, 1, 1]);
  for (const record of [room, desk, plan]) Object.assign(record!, { deleteDate: '2027-06-16T08:00:00Z' });
  const deletion = dispatch(fetchPlanDelete({ planId: plan!.id }));
  await expect(deletion).rejects.toMatchObject({ status: 404 });
  expect(getState().plansReducers.plans).toEqual([]);
  expect(await look()).toEqual([0, 0, 0]);
});

/** @jest-environment node */
import type { Event } from '@/data/records/event';
import { getPaymentDetails } from '@/features/payments/rules/paymentDetails';
import type { Data } from '../data/data';
import { createSampleData } from '../data/sampleData';
import { createLocalDateGetter } from '../data/sampleDates';
import { pickFields } from '../records';
import { startTestServer } from '../testClient';
import { setPaymentStatus } from './gatewayPayments';

const at = createLocalDateGetter('Europe/Berlin');
const times = { dateStart: at(12, 12), dateEnd: at(12, 13) };

/**
 * Priced in credits only; the invoice test adds a money price. Tests push a copy, because some of
 * them assign new values to the stored event and this object is shared by the whole file.
 */
const party: Event = {
  id: 'party',
  organizationRef: 'harbor-pier',
  title: 'Party',
  startDate: at(12, 18),
  endDate: at(12, 22),
  visibilityType: 'public',
  applicationType: 'purchase',
  isCreditsEnabled: true,
  creditsPrice: 4,
};

/**
 * Describes one kind of goods so that the same test can quote, buy, change and delete it. `find`
 * has to return the stored record itself, because tests assign to the result to change what the
 * server sells.
 */
interface TestedGoods {
  /** The item that another user changes or deletes before it is bought. */
  find: (data: Data) => object | undefined;
  /** Name of its price field. */
  price: string;
  /** Changes to fields that the buyer sees. */
  change: object;
  delete: string;
  /**
   * Path of a GET request whose response contains both the `price` and the offered
   * `paymentMethods`.
   */
  quote: string;
  /**
   * Path for the POST request. For bookings, it is also the prefix of the path that updates a
   * single booking.
   */
  buy: string;
  /**
   * Creates the request body without any shown price or values; tests that need these add them.
   */
  order: (paymentType: string) => object;
  /** Whether these goods can only be paid with money. */
  isMoney?: boolean;
}

/**
 * The keys appear in test names and are used by later tests to look up goods. Their order matters
 * too: the test of waived prices expects its results in this order.
 */
const goods: Record<string, TestedGoods> = {
  room: {
    find: ({ rooms }) => rooms.find(({ id }) => id === 'room-2'),
    price: 'priceCredits',
    change: { bookingRefundThreshold: 'noRefund' },
    delete: '/rooms/v1.0/room-2',
    quote: `/rooms/v1.0/room-2/payment_methods?startDate=${times.dateStart}&endDate=${times.dateEnd}`,
    buy: '/room_bookings/v1.0',
    order: (paymentType) => ({ roomBooking: { ...times, roomRef: 'room-2', paymentType } }),
  },
  desk: {
    find: ({ desks }) => desks.find(({ id }) => id === 'desk-1'),
    price: 'creditsPrice',
    change: { title: 'Quay' },
    delete: '/desks/v1.1/desk-1',
    quote: `/desks/v1.1/desk-1/payment_methods?seats=1&startDate=${at(12)}`,
    buy: '/desk_bookings/v1.1',
    order: (paymentType) => ({ deskBooking: { deskRef: 'desk-1', startDate: at(12), seats: 1, paymentType } }),
  },
  event: {
    find: ({ events }) => events.find(({ id }) => id === 'party'),
    price: 'creditsPrice',
    change: { endDate: at(12, 23) },
    delete: '/events/v1.0/party',
    quote: '/events/v1.0/party/payment_methods',
    buy: '/event_users/v1.0',
    order: (paymentType) => ({ eventUser: { eventRef: 'party', paymentType } }),
  },
  product: {
    // Price and title belong to the option, while the path for deletion removes the whole product.
    // The paths contain the id "OPTION", so a test must give the sample option that id before it
    // uses them.
    find: ({ products }) => products.find(({ id }) => id === 'product-1')?.options[0],
    price: 'priceCredits',
    change: { title: 'Half a Size' },
    delete: '/services/v1.0/product-1',
    quote: '/shop/v1.0/options/OPTION/payment_methods?quantity=1',
    buy: '/service_applications/v1.0',
    order: (paymentType) => ({
      serviceApplication: { serviceRef: 'product-1', serviceOptionRef: 'OPTION', quantity: 1, paymentType },
    }),
  },
  'credit package': {
    find: ({ creditOptions }) => creditOptions.find(({ id }) => id === 'credits-1'),
    price: 'price',
    change: { amount: 5 },
    delete: '/credit_options/v1.0/credits-1',
    quote: '/credit_options/v1.0/credits-1/payment_methods',
    buy: '/credit_options/v1.0/credits-1/purchase',
    order: (paymentType) => ({ paymentType, transactionCredits: {} }),
    isMoney: true,
  },
  plan: {
    find: ({ plans }) => plans.find(({ id }) => id === 'plan-flex'),
    price: 'price',
    change: { credits: 5 },
    delete: '/plans/v1.0/plan-flex',
    quote: `/plans/v1.0/plan-flex/payment_methods?isCompanyPurchase=false&startDate=${at(1)}`,
    buy: '/plans/v1.0/plan-flex/purchase',
    order: (paymentType) => ({ paymentType, startDate: at(1), membership: {} }),
    isMoney: true,
  },
};

// The rounds of this test share their data, so their order matters: a changed price, another
// changed field, a successful purchase with both changes in place, and finally a deletion.
test.each(Object.entries(goods))(
  'rejects the purchase of a %s if another user has changed or deleted it',
  async (_, { find, price, change, isMoney, ...paths }) => {
    const data = createSampleData();
    data.events.push({ ...party });
    const option = data.products.find(({ id }) => id === 'product-1')?.options[0];
    if (option) option.id = 'OPTION';
    const server = await startTestServer(data);
    const [anna, grace] = await Promise.all([server.signIn('anna@example.com'), server.signIn('grace@example.com')]);
    // A function, because the balance has to be read from the stored membership again after each
    // request.
    const credits = () => data.memberships.find(({ userRef }) => userRef === 'user-grace')?.creditsBalance ?? 0;
    const before = credits();

    // Gets a quote and remembers what the buyer saw at that moment. The order is only sent when
    // `send` is called, so anything changed in between looks like the work of another user.
    const buy = async () => {
      const { creditsAmount, moneyGrossAmount } = (await grace('GET', paths.quote)).body.price;
      const order = paths.order(isMoney ? 'PAYMENT_TYPE_STRIPE' : 'PAYMENT_TYPE_CREDITS_PERSONAL');
      const seen = pickFields(find(data), Object.keys(change) as never[]);
      return {
        cost: isMoney ? 0 : creditsAmount,
        // `moneyAmount` is left out, which the price check tolerates: it skips amounts that aren't
        // numbers. Credits are compared by `creditsAmount`, and Stripe payments by
        // `moneyGrossAmount`.
        send: () => grace('POST', paths.buy, { ...order, seen, price: { creditsAmount, moneyGrossAmount } }),
      };
    };

    const { send } = await buy();
    Object.assign(find(data) ?? {}, { [price]: 11 });
    expect((await send()).body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
    expect(credits()).toBe(before);

    // This quote already includes the price of 11, so only the other field is outdated. That is
    // why a different exception is expected than before.
    const worse = await buy();
    Object.assign(find(data) ?? {}, change);
    expect((await worse.send()).body.type).toBe('EXCEPTION_CHANGED_MEANWHILE');
    expect(credits()).toBe(before);

    // Nothing changes between this quote and its order, which shows that the earlier rejections
    // came from outdated values. For goods paid with money the expected cost is 0: even the credit
    // package must not change the balance at this point.
    const dearer = await buy();
    expect((await dearer.send()).status).toBe(200);
    expect(credits()).toBe(before - dearer.cost);

    const late = await buy();
    expect((await anna('DELETE', paths.delete)).status).toBe(200);
    // Read after the deletion, so that the comparison below covers nothing but the late order.
    const balance = credits();
    expect((await late.send()).status).toBe(404);
    expect(credits()).toBe(balance);
  },
);

test.each([
  ['room', { roomBooking: { room: { title: 'Atlas' } } }],
  ['desk', { deskBooking: { desk: { title: 'Quayside Tables' } } }],
  ['event', { eventUser: { event: { title: 'Party' } } }],
  ['product', { order: { product: { title: 'Coffee for a Month' } } }],
  ['credit package', { creditOption: { amount: 10 } }],
])('shows the purchased %s on the invoice', async (name, line) => {
  const data = createSampleData();
  data.events.push({ ...party, isMoneyEnabled: true, moneyPrice: 5 });
  const option = data.products.find(({ id }) => id === 'product-1')?.options[0];
  if (option) option.id = 'OPTION';
  const { signIn } = await startTestServer(data);
  const ben = await signIn('ben@example.com');
  const { buy, order } = goods[name] as TestedGoods;
  expect(await ben('POST', buy, order('PAYMENT_TYPE_USER_BILL'))).toMatchObject({ status: 200 });
  // The purchase has just added the last bill item, whose `billRef` leads to the invoice.
  const { billItems } = (await ben('GET', `/bills/v1.1/${data.billItems.at(-1)?.billRef}/items`)).body;
  expect(billItems.at(-1)).toMatchObject(line);
});

test.each(['room', 'desk'])('rejects a %s booking if a tax was added after the price was shown', async (name) => {
  const { data, signIn } = await startTestServer();
  const ben = await signIn('ben@example.com');
  const { buy, order, quote } = goods[name] as TestedGoods;
  const { moneyAmount: priceMoney, moneyGrossAmount } = (await ben('GET', quote)).body.price;
  // A tax on top of the price raises the gross amount even if the net price stays the same, so the
  // gross amount quoted above is outdated.
  Object.assign(data.organizations[0] ?? {}, { taxEnabled: true, taxIsInclusive: false, taxRate: 30 });
  const sent = { ...order('PAYMENT_TYPE_USER_BILL'), priceMoney, price: { moneyGrossAmount } };
  expect((await ben('POST', buy, sent)).body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
});

test('rejects a payment with company credits if the buyer has moved to another company', async () => {
  const server = await startTestServer();
  const jonas = await server.signIn('jonas@example.com');
  const { quote, buy, order } = goods.room as TestedGoods;
  const { paymentMethods } = (await jonas('GET', quote)).body;
  const chosen = paymentMethods.find(({ type }: { type: string }) => type === 'PAYMENT_TYPE_CREDITS_COMPANY');
  expect(chosen.companyRef).toBe('brightside');
  // `seen` comes from the chosen payment method. `buy` compares it with the current state,
  // including the company that would pay now.
  const { membershipRefOwner: membershipId, paymentType, seen } = getPaymentDetails(chosen);
  const send = () => jonas('POST', buy, { ...order(paymentType), membershipId, seen });
  const member = server.data.memberships.find(({ id }) => id === membershipId);
  // Lists the balances of all companies, so that a charge to either the old or the new company
  // would be noticed.
  const listBalances = () => server.data.companies.map(({ creditsBalance }) => creditsBalance);

  const balances = listBalances();
  Object.assign(member ?? {}, { companyRef: 'tidewater' });
  expect((await send()).body.type).toBe('EXCEPTION_CHANGED_MEANWHILE');
  expect(listBalances()).toEqual(balances);
  // Sending the same request after moving the buyer back shows that only the move caused the
  // rejection.
  Object.assign(member ?? {}, { companyRef: 'brightside' });
  expect((await send()).status).toBe(200);
});

// Each case names a reason, a payment type and a way to undo the first booking. The second case
// takes the first key of `gatewayPayments`, which relies on the sample data having no earlier
// payment there.
test.each<[string, string, (data: Data, id: string) => unknown]>([
  [
    'was cancelled by an administrator',
    'CREDITS_PERSONAL',
    ({ roomBookings }, id) => Object.assign(roomBookings.find((each) => each.id === id) ?? {}, { deleteDate: at(1) }),
  ],
  [
    "wasn't paid in time",
    'STRIPE',
    (data) => setPaymentStatus(data, [...data.gatewayPayments.keys()][0] ?? '', 'FAILED'),
  ],
])('creates a new booking for a repeated request if the first one %s', async (_, paymentType, undo) => {
  const { data, signIn } = await startTestServer();
  const ben = await signIn('ben@example.com');
  const { buy, order } = goods.room as TestedGoods;
  const send = async () =>
    (await ben('POST', buy, order(`PAYMENT_TYPE_${paymentType}`), { 'Idempotency-Key': 'k1' })).body.roomBooking.id;
  const first = await send();
  // While the first booking stands, the same key returns it instead of booking again.
  expect(await send()).toBe(first);
  undo(data, first);
  const second = await send();
  expect(second).not.toBe(first);
  // This also fails if the second booking wasn't stored, because `toHaveProperty` doesn't accept
  // undefined, even after `not`.
  expect(data.roomBookings.find(({ id }) => id === second)).not.toHaveProperty('deleteDate');
});

test.each(['room', 'desk'])('rejects a repeated request if its %s booking was moved in the meantime', async (name) => {
  const { signIn } = await startTestServer();
  const [anna, ben] = [await signIn('anna@example.com'), await signIn('ben@example.com')];
  const { buy, order } = goods[name] as TestedGoods;
  const send = (key: string) => ben('POST', buy, order('PAYMENT_TYPE_USER_BILL'), { 'Idempotency-Key': key });
  const { body: booked } = await send('k1');
  // The response wraps the booking in a single field, such as `roomBooking`. Its name is kept
  // because the update below needs the same wrapper.
  const [[record, booking] = []] = Object.entries(booked) as [string, { id: string }][];
  // Sets the date fields of both kinds of bookings: desks use `startDate`, rooms use `dateStart`
  // and `dateEnd`.
  const moved = { ...booking, startDate: at(13), dateStart: at(12, 14), dateEnd: at(12, 15) };
  expect(await anna('PUT', `${buy}/${booking?.id}`, { [record ?? '']: moved })).toMatchObject({ status: 200 });
  expect((await send('k1')).body.type).toBe('EXCEPTION_BOOKING_MOVED');
  // With a new key, the same order counts as a new purchase, and the original time is free again
  // after the move.
  expect(await send('k2')).toMatchObject({ status: 200 });
});

test('lets administrators waive the price of bookings only', async () => {
  const data = createSampleData();
  data.events.push({ ...party });
  data.products.find(({ id }) => id === 'product-1')!.options[0]!.id = 'OPTION';
  const anna = await (await startTestServer(data)).signIn('anna@example.com');
  const free: string[] = [];
  for (const [name, { quote }] of Object.entries(goods)) {
    const { paymentMethods } = (await anna('GET', quote)).body;
    if (paymentMethods.some(({ type }: { type: string }) => type === 'PAYMENT_TYPE_FREE')) free.push(name);
  }
  expect(free).toEqual(['room', 'desk']);
});

test('rejects an order if its price is infinite', async () => {
  const server = await startTestServer();
  const ben = await server.signIn('ben@example.com');
  const { billItems, orders, products } = server.data;
  const option = products[0]!.options[0]!;
  // The price itself is still finite, but multiplied by the quantity of 2 it overflows to
  // Infinity.
  option.priceMoney = Number.MAX_VALUE;
  const paymentType = 'PAYMENT_TYPE_USER_BILL';
  const order = { serviceRef: 'product-1', serviceOptionRef: option.id, quantity: 2, paymentType };
  // Counted beforehand, because the server adds to these same arrays. A rejected order must leave
  // neither a bill item nor an order behind.
  const counts = [billItems.length, orders.length];
  const response = await ben('POST', '/service_applications/v1.0', { serviceApplication: order });
  expect(response.body.type).toBe('EXCEPTION_BOOKING_PRICE_IS_NOT_VALID');
  expect([billItems.length, orders.length]).toEqual(counts);
});

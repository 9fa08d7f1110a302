/** @jest-environment node */
import { createIntl } from 'react-intl';
import { HOUR } from '@/data/dates/durations';
import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import { roundSum } from '@/data/money/prices';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { getRefundNotice } from '@/features/bookings/rules/refundNotice';
import { isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import { createLocalDateGetter } from './data/sampleDates';
import { startTestServer } from './testClient';

const at = createLocalDateGetter('Europe/Berlin');
const times = { dateStart: at(12, 10), dateEnd: at(12, 11) };
const eventRef = 'party';
const party = { title: 'Party', visibilityType: 'public', applicationType: 'purchase', ...times } as const;
const prices = { isCreditsEnabled: true, creditsPrice: 4, isMoneyEnabled: true, moneyPrice: 20 };

const purchasesByKind = {
  room: {
    quote: `/rooms/v1.0/room-2/payment_methods?startDate=${times.dateStart}&endDate=${times.dateEnd}`,
    path: '/room_bookings/v1.0',
    name: 'roomBooking',
    booked: { roomRef: 'room-2', ...times },
  },
  desk: {
    quote: `/desks/v1.1/desk-1/payment_methods?seats=1&startDate=${at(12)}`,
    path: '/desk_bookings/v1.1',
    name: 'deskBooking',
    booked: { deskRef: 'desk-1', seats: 1, startDate: at(12) },
  },
  ticket: {
    quote: `/events/v1.0/${eventRef}/payment_methods`,
    path: '/event_users/v1.0',
    name: 'eventUser',
    booked: { eventRef },
  },
};

test.each<[kind: keyof typeof purchasesByKind, refundThreshold: string, hours: number]>([
  ['room', 'zeroMinutes', 1],
  ['room', 'twoHours', 3],
  ['room', 'twoHours', 1],
  ['room', 'noRefund', 3],
  ['desk', 'zeroMinutes', 1],
  ['ticket', 'oneDay', 25],
  ['ticket', 'oneDay', 23],
  ['ticket', 'zeroMinutes', 1],
])(
  'refunds a %s as announced at checkout when the refund threshold is "%s" and it is cancelled %i hours before the start',
  async (kind, threshold, hours) => {
    const server = await startTestServer();
    const { data } = server;
    const { booked, name, path, quote } = purchasesByKind[kind];
    const event = { id: eventRef, organizationRef: 'harbor-pier', ...party, ...prices, refundThreshold: threshold };
    data.events.push({ ...event, startDate: times.dateStart, endDate: times.dateEnd });
    Object.assign(data.rooms.find(({ id }) => id === 'room-2')!, { bookingRefundThreshold: threshold });
    for (const card of data.paymentMethods) card.isDeclined = false;

    const sum = (amounts: number[]) => roundSum(amounts.reduce((total, amount) => total + amount, 0));
    const readBooks = () => [
      ...[...data.memberships, ...data.companies].map(({ creditsBalance, dayPassesBalance }) => [
        creditsBalance,
        dayPassesBalance,
      ]),
      sum(data.bills.filter(({ voidDate }) => !voidDate).map(({ amount }) => amount)),
      sum(data.transactionsMoney.map(({ money }) => money.amount)),
    ];

    const startDate = new Date(Date.now() + hours * HOUR).toISOString();
    const isTooLate = isRefundThresholdPassed(threshold, startDate, Date.now());
    const testedPaymentTypes = new Set<string>();
    for (const person of ['ben', 'daniel']) {
      const client = await server.signIn(`${person}@example.com`);
      const { paymentMethods } = (await client('GET', quote)).body as { paymentMethods: PaymentMethodOption[] };
      // Skip payment gateways: nothing has been paid there yet when the booking is cancelled.
      for (const paymentMethod of paymentMethods.filter(({ type }) => !paymentTypeIsNotSaved(type))) {
        const { id: paymentMethodId, membershipRefOwner: membershipId, type: paymentType } = paymentMethod;
        const notice = getRefundNotice({
          intl: createIntl({ locale: 'en' }),
          isTooLate,
          kind: kind === 'ticket' ? 'ticket' : 'booking',
          organizationId: 'harbor-pier',
          paymentMethod,
          refundThreshold: threshold,
        });
        if (!notice) continue;
        const before = readBooks();
        const order = {
          [name]: { ...booked, paymentType },
          paymentMethodId,
          membershipId,
          organizationId: 'harbor-pier',
        };
        const { body } = await client('POST', path, order);
        const { id } = body[name];
        const sold = [...data.roomBookings, ...data.deskBookings].find((each) => each.id === id) ?? data.events.at(-1)!;
        Object.assign(sold, { startDate, dateStart: startDate });
        expect((await client('DELETE', `${path}/${id}`)).status).toBe(200);
        const isPromised = /100%|may be eligible/.test(notice);
        expect([paymentType, notice, JSON.stringify(readBooks()) === JSON.stringify(before)]).toEqual([
          paymentType,
          notice,
          isPromised,
        ]);
        testedPaymentTypes.add(paymentType);
      }
    }
    expect([...testedPaymentTypes]).toEqual(
      expect.arrayContaining(['PAYMENT_TYPE_CREDITS_PERSONAL', 'PAYMENT_TYPE_STRIPE_CARD']),
    );
  },
);

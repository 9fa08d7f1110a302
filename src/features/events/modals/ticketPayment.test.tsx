import { act, screen } from '@testing-library/react-native';
import { tap } from '@/data/hooks/tapForTests';
import type { EventUser } from '@/data/records/eventUser';
import { FETCH_EVENT_USER_CREATE_SUCCESS, FETCH_EVENT_USER_DELETE_SUCCESS } from '@/data/store/actions/events';
import { showConfirmation } from '@/platform/dialogs';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationEventJoin from './ModalOrganizationEventJoin';
import ModalOrganizationEventTicket from './ModalOrganizationEventTicket';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/dialogs', () => ({ showConfirmation: jest.fn() }));
jest.mock('@/data/selectors/network', () => ({
  useSelectorNetworkDomain: () => 'https://app.example',
  useSelectorNetworkPaymentUrl: () => 'https://pay.example',
}));

const fetchMock = jest.spyOn(global, 'fetch');

const organization = { id: 'pier', currencyCode: 'EUR', timezoneId: 'Europe/Berlin' };
const place = { organization, userRef: 'ben', isAdmin: false };
/** Starts in 30 hours. */
const event = {
  id: 'party',
  title: 'Party',
  creditsPrice: 5,
  startDate: new Date(Date.now() + 30 * 3_600_000).toISOString(),
  endDate: new Date(Date.now() + 32 * 3_600_000).toISOString(),
};

const credits = (balance: number) => ({ type: 'PAYMENT_TYPE_CREDITS_PERSONAL', balance, organizationRef: 'pier' });

test.each([
  [
    'by invoice',
    { type: 'PAYMENT_TYPE_USER_BILL' },
    'oneDay',
    'Join for €14.28',
    true,
    /^If you cancel this ticket 1 day before/,
  ],
  [
    'by invoice after the refund deadline',
    { type: 'PAYMENT_TYPE_USER_BILL' },
    'twoDays',
    'Join for €14.28',
    true,
    /will not be refunded/,
  ],
  ['with enough credits for the discounted price', credits(4), 'oneDay', 'Join for 4 ☆', true, /100% of credits/],
  ['with too few credits', credits(3), 'oneDay', 'Join for 4 ☆', false, /^Not enough credits to join the event/],
])(
  'shows the price and the refund notice of a ticket that is paid %s',
  async (_, paymentMethod, refundThreshold, label, isPayable, text) => {
    const price = { currencyCode: 'EUR', creditsAmount: 4, moneyAmount: 12, moneyGrossAmount: 14.28 };
    fetchMock.mockImplementation(async () => new Response(JSON.stringify({ paymentMethods: [paymentMethod], price })));
    openDialogForTests(ModalOrganizationEventJoin, { event: { ...event, refundThreshold }, organization }, { place });
    expect(await screen.findByText(text)).toBeTruthy();
    const button = screen.getByRole('button', { name: label });
    expect(button.props.accessibilityState?.disabled ?? false).toBe(!isPayable);
  },
);

test('shows the ticket when an earlier payment finishes after the dialog was opened again', async () => {
  const price = { currencyCode: 'EUR', creditsAmount: 4 };
  const eventUser = { id: 'ticket', eventRef: event.id, organizationRef: 'pier', userRef: 'ben', event } as EventUser;
  const response = { paymentMethods: [credits(4)], price, eventUser, organization, memberships: [] };
  fetchMock.mockImplementation(async () => new Response(JSON.stringify(response)));
  const store = openDialogForTests(ModalOrganizationEventJoin, { event, organization }, { place });
  expect(await screen.findByRole('button', { name: 'Join for 4 ☆' })).toBeTruthy();
  act(() => void store.dispatch(FETCH_EVENT_USER_CREATE_SUCCESS({ payload: { eventUser } })));
  expect(await screen.findByRole('button', { name: 'Cancel Ticket' })).toBeTruthy();
  act(() => void store.dispatch(FETCH_EVENT_USER_DELETE_SUCCESS({ payload: {}, meta: { eventUserId: 'ticket' } })));
  expect(screen.queryByRole('button', { name: /^Join/ })).toBeNull();
});

test.each([
  ['oneDay', 'You may be eligible for a refund.'],
  ['twoDays', 'The payment will not be refunded.'],
])('explains before cancelling a ticket with the refund threshold "%s": %s', async (refundThreshold, text) => {
  const eventUser = {
    id: 'ticket',
    eventRef: event.id,
    organizationRef: 'pier',
    userRef: 'ben',
    paymentType: 'PAYMENT_TYPE_STRIPE_CARD',
    event: { ...event, refundThreshold },
  };
  fetchMock.mockImplementation(async () => new Response(JSON.stringify({ eventUser, organization, memberships: [] })));
  openDialogForTests(ModalOrganizationEventTicket, { eventTicketId: eventUser.id });
  await tap('Cancel Ticket');
  expect(jest.mocked(showConfirmation).mock.lastCall?.[0].text).toContain(text);
});

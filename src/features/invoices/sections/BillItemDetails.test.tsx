import { NavigationContext } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import { tap } from '@/data/hooks/tapForTests';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { BillItemDetails } from './BillItemDetails';

const mockNavigateHref = jest.fn();
jest.mock('@/ui/navigation/navigateHref', () => ({
  navigateHref: (request: object) => mockNavigateHref(request),
}));
const navigation = {} as never;

const place = { organization: { id: 'pier', timezoneId: 'Asia/Tokyo' }, isAdmin: true } as OrganizationContextValue;
const bill = { id: 'b1', timezoneId: 'Asia/Tokyo' } as Bill;
const line = { id: 'i1', billRef: 'b1', currencyCode: 'EUR', grossAmount: 48 };

const renderDetails = (fields: object) =>
  render(
    <IntlProvider locale="en">
      <NavigationContext value={navigation}>
        <OrganizationContext value={place}>
          <BillItemDetails bill={bill} billItem={{ ...line, ...fields } as BillItem} />
        </OrganizationContext>
      </NavigationContext>
    </IntlProvider>,
  );

test('shows the time of a cancelled booking in its own time zone, with the users who created and cancelled it', () => {
  const ben = { id: 'ben', name: 'Ben' };
  renderDetails({
    type: 'BOOKING_PAYMENT_INVOICE',
    userCreatedBy: ben,
    roomBooking: {
      room: { title: 'Harbour', organization: { timezoneId: 'America/New_York' } },
      startDate: '2026-03-05T01:00Z',
      deleteDate: '2026-03-04T01:00Z',
      userDeletedBy: ben,
    },
  });
  expect(screen.getByText('Harbour Booking')).toBeTruthy();
  expect(screen.getByText(/^Mar 4, 2026, 20:00/)).toBeTruthy();
  expect(screen.getAllByText('Ben')).toHaveLength(2);
});

test('shows a single day for a desk booking that ends at midnight', () => {
  const desk = { title: 'Quay', organization: { timezoneId: 'Europe/Berlin' } };
  const deskBooking = { desk, startDate: '2026-03-04T23:00Z', endDate: '2026-03-05T23:00Z' };
  renderDetails({ type: 'BILL_ITEM_TYPE_DESK_BOOKING', deskBooking });
  expect(screen.getAllByText('Mar 5, 2026')).toHaveLength(2);
});

test.each([
  [{ type: 'BILL_ITEM_TYPE_DESK_BOOKING', deskBooking: {} }, 'Booking Details'],
  [{ type: 'BILL_ITEM_TYPE_EVENT_USER', eventUser: { deleteDate: '2026-03-04' } }, 'Ticket Details'],
  [{ type: 'BILL_ITEM_TYPE_SERVICE_APPLICATION', order: { quantity: 1 } }, 'Product Details'],
  [{ type: 'BILL_ITEM_TYPE_PLAN', plan: {} }, 'Plan Details'],
  [{ type: 'BILL_ITEM_TYPE_PLAN' }, 'Plan'],
])('the details of a line with %j contain "%s"', (fields, text) => {
  renderDetails(fields);
  expect(screen.getByText(text)).toBeTruthy();
});

test('links to a booking only if the user can open it', async () => {
  const renderBooking = (readable: object) => {
    const roomBooking = { ...readable, id: 'r1', organizationRef: 'pier', room: { title: 'Harbour' } };
    renderDetails({ type: 'BOOKING_PAYMENT_INVOICE', roomBooking });
  };
  renderBooking({});
  expect(screen.queryByRole('button', { name: /Harbour/ })).toBeNull();
  renderBooking({ paymentType: 'PAYMENT_TYPE_CHARGE_CARD' });
  await tap(/Harbour/);
  const href = '/suite/organizations/pier/rooms/booking/r1';
  expect(mockNavigateHref.mock.calls).toEqual([[{ href, navigation }]]);
});

import { screen } from '@testing-library/react-native';
import { HOUR } from '@/data/dates/durations';
import { tap } from '@/data/hooks/tapForTests';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import { FETCH_NETWORK_GET_SUCCESS } from '@/data/store/actions/network';
import { createStore } from '@/data/store/createStore';
import { canReceivePushes } from '@/platform/pushMessages';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationRoomBookingCreate from './ModalOrganizationRoomBookingCreate';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/pushMessages', () => ({ canReceivePushes: jest.fn() }));

const organization = { id: 'pier', title: 'Pier', timezoneId: 'Europe/Berlin', currencyCode: 'EUR' };
const room = { id: 'lighthouse', title: 'Lighthouse', organizationRef: 'pier' };

test.each([true, false])('announces a reminder only if push notifications can be received: %s', async (isReached) => {
  jest.mocked(canReceivePushes).mockResolvedValue(isReached);
  const bookingInitialTimeFromMsec = Math.ceil(Date.now() / HOUR + 24) * HOUR;
  const bookingInitialTimeToMsec = bookingInitialTimeFromMsec + HOUR;
  const roomBooking = {
    id: 'booking',
    paymentType: PAYMENT_TYPE_FREE,
    userOwner: { id: 'ben' },
    dateStart: bookingInitialTimeFromMsec,
    dateEnd: bookingInitialTimeToMsec,
  };
  const response = { room, roomBooking, memberships: [], paymentMethods: [{ type: PAYMENT_TYPE_FREE }], price: {} };
  jest.spyOn(global, 'fetch').mockImplementation(async () => new Response(JSON.stringify(response)));
  const store = createStore();
  store.dispatch(FETCH_NETWORK_GET_SUCCESS({ payload: { network: { id: 'n1' } as never } }));
  openDialogForTests(
    ModalOrganizationRoomBookingCreate,
    { bookingInitialTimeFromMsec, bookingInitialTimeToMsec, organization, room },
    { place: { organization, userRef: 'ben' }, store },
  );
  await tap(/^Book/);
  expect(await screen.findByText('Good job!')).toBeTruthy();
  expect(Boolean(screen.queryByText(/We'll notify you 5 minutes before it starts/))).toBe(isReached);
});

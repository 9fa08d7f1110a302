import { tap } from '@/data/hooks/tapForTests';
import { showDateDialog } from '@/platform/dialogs';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationDeskBookingEdit from './ModalOrganizationDeskBookingEdit';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/dialogs', () => ({ showDateDialog: jest.fn() }));

test.each([
  ['Asia/Seoul', '2027-06-17T15:00:00.000Z', '2027-06-24T15:00:00.000Z'],
  ['America/New_York', '2027-06-18T04:00:00.000Z', '2027-06-25T04:00:00.000Z'],
])('moves a booking to the start of the selected day in the time zone %s', async (timezoneId, startDate, movedDate) => {
  const organization = { id: 'pier', timezoneId, currencyCode: 'EUR', roomBookingFridayEnabled: true };
  const membership = { roleType: 'ADMIN_ROLE_TYPE' };
  const deskBooking = { id: 'booking', organizationRef: 'pier', deskRef: 'desk', seats: 1, startDate };
  const fetchMock = jest
    .spyOn(global, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ deskBooking })));
  jest.mocked(showDateDialog).mockResolvedValue({ year: 2027, month: 5, day: 25 });
  openDialogForTests(
    ModalOrganizationDeskBookingEdit,
    { deskBooking, membership, organization },
    { place: { organization, userRef: 'ben', isAdmin: true } },
  );
  await tap('Date');
  await tap('Save');
  expect(JSON.parse(String(fetchMock.mock.lastCall?.[1]?.body)).deskBooking.startDate).toBe(movedDate);
});

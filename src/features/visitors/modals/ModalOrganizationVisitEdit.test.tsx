import { tap } from '@/data/hooks/tapForTests';
import { showAlert, showDateDialog, showTimeDialog } from '@/platform/dialogs';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationVisitEdit from './ModalOrganizationVisitEdit';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn(), showDateDialog: jest.fn(), showTimeDialog: jest.fn() }));

test.each([
  ['a visitor who has come meanwhile is not expected on another day', '2027-06-18T08:00:00.000Z', 'GET'],
  ['a visitor who is still to come is', undefined, 'PUT'],
])('%s', async (_, checkInDate, last) => {
  const visit = { id: 'visit', date: '2027-06-18T08:00:00.000Z', visitorName: 'Vera', visitorEmail: 'v@example.com' };
  const fetchMock = jest
    .spyOn(global, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ visit: { ...visit, checkInDate } })));
  jest.mocked(showAlert).mockClear();
  jest.mocked(showDateDialog).mockResolvedValue({ year: 2027, month: 5, day: 25 });
  jest.mocked(showTimeDialog).mockResolvedValue({ hour: 9, minute: 0 });
  openDialogForTests(ModalOrganizationVisitEdit, { visit, timezoneId: 'Europe/Berlin' });
  await tap('Date');
  await tap('Save');
  expect(fetchMock.mock.lastCall?.[1]?.method ?? 'GET').toBe(last);
  expect(showAlert).toHaveBeenCalledTimes(last === 'GET' ? 1 : 0);
});

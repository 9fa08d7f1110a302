import { tap } from '@/data/hooks/tapForTests';
import { showAlert, showDateDialog, showTimeDialog } from '@/platform/dialogs';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationVisitEdit from './ModalOrganizationVisitEdit';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/dialogs', () => ({ showAlert: jest.fn(), showDateDialog: jest.fn(), showTimeDialog: jest.fn() }));

/** Changes the date in the form. Returns the method of the last request. */
async function changeDate(current: { checkInDate?: string }) {
  const visit = { id: 'visit', date: '2027-06-18T08:00:00.000Z', visitorName: 'Vera', visitorEmail: 'v@example.com' };
  const fetchMock = jest
    .spyOn(global, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ visit: { ...visit, ...current } })));
  jest.mocked(showAlert).mockClear();
  jest.mocked(showDateDialog).mockResolvedValue({ year: 2027, month: 5, day: 25 });
  jest.mocked(showTimeDialog).mockResolvedValue({ hour: 9, minute: 0 });
  openDialogForTests(ModalOrganizationVisitEdit, { visit, timezoneId: 'Europe/Berlin' });
  await tap('Date');
  await tap('Save');
  return fetchMock.mock.lastCall?.[1]?.method ?? 'GET';
}

test('saves a new date', async () => {
  expect(await changeDate({})).toBe('PUT');
  expect(showAlert).not.toHaveBeenCalled();
});

test('shows an error instead of saving a new date if the visitor has checked in in the meantime', async () => {
  expect(await changeDate({ checkInDate: '2027-06-18T08:00:00.000Z' })).toBe('GET');
  expect(showAlert).toHaveBeenCalledTimes(1);
});

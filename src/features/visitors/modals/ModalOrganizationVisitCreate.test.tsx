import { fireEvent, screen } from '@testing-library/react-native';
import { DAY } from '@/data/helpers/durations';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationVisitCreate from './ModalOrganizationVisitCreate';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

test('whoever comes back on another day to a visitor that they were announcing expects them then', () => {
  const now = Date.parse('2027-06-16T09:00:00Z');
  const open = (date: number) => {
    jest.spyOn(Date, 'now').mockReturnValue(date);
    openDialogForTests(ModalOrganizationVisitCreate, { organizationId: 'pier', timezoneId: 'Europe/Berlin' });
  };
  open(now);
  fireEvent.changeText(screen.getByLabelText('First Name*'), 'Nora');
  expect(screen.getByText(/Jun 16/)).toBeTruthy();
  screen.unmount();
  open(now + DAY);
  expect(screen.getByDisplayValue('Nora')).toBeTruthy();
  expect(screen.getByText(/Jun 17/)).toBeTruthy();
});

import { fireEvent, screen } from '@testing-library/react-native';
import { tap } from '@/data/hooks/tapForTests';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationPlanAddon from './ModalOrganizationPlanAddon';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@/platform/randomId', () => ({ createTimeBasedId: () => 'new' }));

const open = (parameters: object) =>
  openDialogForTests(ModalOrganizationPlanAddon, { currencyCode: 'EUR', ...parameters });

test('creates an add-on only if it has a name', async () => {
  const onPlanAddonCreate = jest.fn();
  open({ onPlanAddonCreate });
  await tap('Done');
  expect(screen.getByText('Type a Name.')).toBeTruthy();
  expect(onPlanAddonCreate).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText(/Name/), 'Locker');
  await tap('Done');
  expect(onPlanAddonCreate).toHaveBeenCalledWith({ id: 'new', title: 'Locker', amount: 10 });
});

test('keeps fields of an add-on that the form does not show', async () => {
  const onPlanAddonUpdate = jest.fn();
  const planAddon = { id: 'locker', title: 'Locker', amount: 0, createDate: '2026-01-01', taxRate: 19 };
  open({ planAddon, onPlanAddonUpdate });
  fireEvent.changeText(await screen.findByLabelText(/Price/), '12,5');
  await tap('Done');
  expect(onPlanAddonUpdate).toHaveBeenCalledWith({ ...planAddon, amount: 12.5 });
});

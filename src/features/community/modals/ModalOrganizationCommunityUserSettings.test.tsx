import { fireEvent, screen } from '@testing-library/react-native';
import { tap } from '@/data/hooks/tapForTests';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationCommunityUserSettings from './ModalOrganizationCommunityUserSettings';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

test('saves the billing details of a nonmember without a role or invoice settings', async () => {
  const organization = { id: 'pier', chargeCardEnabled: true };
  const membership = { id: 'guest', type: 'nonmember', organizationRef: 'pier' };
  const fetchMock = jest
    .spyOn(global, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify({ membership })));
  openDialogForTests(
    ModalOrganizationCommunityUserSettings,
    { membershipSelected: membership, organization },
    { place: { organization } },
  );
  fireEvent.changeText(screen.getByLabelText('Billing Details'), 'Pier 7');
  await tap('Save');
  expect(JSON.parse(String(fetchMock.mock.lastCall?.[1]?.body))).toEqual({
    membership: { ...membership, billingAddress: 'Pier 7' },
  });
});

import { act, screen } from '@testing-library/react-native';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import { FETCH_ORGANIZATION_GET_SUCCESS } from '@/data/store/actions/organizations';
import { createStore } from '@/data/store/createStore';
import { useAppSelector } from '@/data/store/hooks';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import { PageBodyService } from './PageBodyService';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const organization = { id: 'pier', title: 'Pier' } as Organization;

function Page() {
  const [stored] = useAppSelector(({ organizationsReducers }) => organizationsReducers.organizations);
  return (
    <OrganizationContext value={{ organization: stored, isAdmin: true } as OrganizationContextValue}>
      <PageBodyService service="FONDY" />
    </OrganizationContext>
  );
}

/** Opens the page for a location without connection statuses. Returns a function that simulates its refetch. */
function openPage(body: object, status = 200) {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(body), { status }));
  const store = createStore();
  const storeLocation = (statuses?: Partial<Organization>) =>
    act(() =>
      store.dispatch(FETCH_ORGANIZATION_GET_SUCCESS({ payload: { organization: { ...organization, ...statuses } } })),
    );
  storeLocation();
  openDialogForTests(Page, {}, { store });
  return storeLocation;
}

test.each([
  ['Connect', 'without a body', 200, {}],
  ['Connect', 'with an empty account', 200, { account: { merchantId: null } }],
  ['Connect', 'with a 404', 404, {}],
  ['Disconnect', 'with an account', 200, { account: { connectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED } }],
])('shows "%s" if the location has no connection status, and the server responds %s', async (name, _, status, body) => {
  const storeLocation = openPage(body, status);
  expect(screen.queryByRole('button', { name: /onnect$/ })).toBeNull();
  await waitForResponses();
  expect(screen.getByRole('button', { name })).toBeTruthy();

  // After a refetch of the location, the button stays while the account is refetched, too.
  storeLocation();
  expect(screen.getByRole('button', { name })).toBeTruthy();
});

test('shows no empty account while it is loading, because another administrator has connected the service', async () => {
  const storeLocation = openPage({});
  await waitForResponses();
  storeLocation({ fondyConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED });
  expect(screen.queryByRole('button', { name: /onnect$/ })).toBeNull();
});

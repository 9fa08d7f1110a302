import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Organization } from '@/data/records/organization';
import { createStore } from '@/data/store/createStore';
import { useIsPayableOnline } from './useIsPayableOnline';

let mockOrganization: Partial<Organization>;
jest.mock('@/data/hooks/organizationContext', () => ({
  useOrganizationContext: () => ({ organization: mockOrganization }),
}));

const connected: Partial<Organization> = {
  stripeConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
  paypalConnectionStatus: INTEGRATION_CONNECTION_STATUS_CONNECTED,
};

test.each([
  ['cannot', 'no gateway is connected', {}, {}],
  ['cannot', 'no gateway is enabled for rooms', connected, { paypal: { eventEnabled: true } }],
  ['can', 'members can pay by invoice', { chargeCardEnabled: true }, {}],
  ['can', 'a gateway is enabled for rooms', connected, { paypal: { roomBookingEnabled: true } }],
])(
  'users %s pay for a room in the app if %s',
  async (ability, _, organization: Partial<Organization>, accounts: Record<string, object>) => {
    const isPayable = ability === 'can';
    mockOrganization = { id: 'pier', ...organization };
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
      const [, stem = ''] = /integrations\/(\w+)/.exec(String(address)) ?? [];
      return new Response(JSON.stringify({ account: accounts[stem] ?? {} }));
    });
    const store = createStore();
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
    const { result } = renderHook(() => useIsPayableOnline('roomBookingEnabled'), { wrapper });
    // Until the gateways are loaded, there is no warning.
    expect(result.current('12')).toBe(organization === connected || isPayable);
    await waitForResponses();
    expect(result.current('12')).toBe(isPayable);
    expect(result.current('0')).toBe(true);
  },
);

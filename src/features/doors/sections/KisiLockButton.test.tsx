import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { Provider } from 'react-redux';
import { createStore } from '@/data/store/createStore';
import { readPosition, requestPositionPermission } from '@/platform/position';
import type { Position } from '@/platform/position/types';
import { KisiLockButton } from './KisiLockButton';
import { useDevicePosition } from './useDevicePosition';

jest.mock('@/platform/position', () => ({ readPosition: jest.fn(), requestPositionPermission: jest.fn() }));
jest.mock('@/platform/toast', () => ({ showToast: jest.fn() }));
jest.useFakeTimers();

const here = { latitude: 53.5, longitude: 10 };

function Door({ geofenceRestrictionEnabled }: { geofenceRestrictionEnabled: boolean }) {
  const { getPosition } = useDevicePosition();
  const lock = { id: 7, organizationRef: 'pier', name: 'Garage', isOnline: true, geofenceRestrictionEnabled };
  return <KisiLockButton lock={lock} getPosition={getPosition} />;
}

type OnPosition = (position: Position) => void;
const found = async (onPosition: OnPosition) => onPosition(here);
const never = () => new Promise<never>(() => undefined);
const knownAlready = (onPosition: OnPosition) => {
  onPosition(here);
  return never();
};

test.each([
  ['without a position if the lock does not need it', false, true, found, {}],
  ['with the position if the lock needs it', true, true, found, here],
  ['with the last known position while a newer one is being read', true, true, knownAlready, here],
  ['without a position if the permission was denied', true, false, found, {}],
  ['without a position if reading it fails', true, true, () => Promise.reject(new Error()), {}],
  ['without a position after a timeout', true, true, never, {}],
  ['without a position if the permission dialog is ignored', true, never(), found, {}],
])('unlocks a door %s', async (_, geofenceRestrictionEnabled, isAllowed, read, position) => {
  jest.mocked(requestPositionPermission).mockReturnValue(Promise.resolve(isAllowed));
  jest.mocked(readPosition).mockImplementation(read);
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  fetch.mockClear();
  render(
    <Provider store={createStore()}>
      <IntlProvider locale="en">
        <Door geofenceRestrictionEnabled={geofenceRestrictionEnabled} />
      </IntlProvider>
    </Provider>,
  );

  fireEvent.press(screen.getByRole('button'));
  fireEvent.press(screen.getByRole('button'));
  expect(screen.getByText('Unlocking')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(10_000));

  expect(await screen.findByText('Locked')).toBeTruthy();
  expect(fetch).toHaveBeenCalledTimes(1);
  const [address, options] = fetch.mock.lastCall ?? [];
  expect(address).toMatch(/\/integrations\/kisi\/v1\.0\/locks\/7\/unlock$/);
  expect(JSON.parse(String(options?.body))).toEqual({ ...position, organizationRef: 'pier' });
});

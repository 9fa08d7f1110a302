import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PlatformHost } from '@/platform/host';
import { showMenu } from '.';
import { placeMenu } from './placeMenu';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const colors = {
  surface: '#fff',
  onSurface: '#000',
  onSurfaceVariant: '#444',
  outline: '#777',
  surfaceVariant: '#ddd',
  primary: '#00f',
  onPrimary: '#fff',
  error: '#f00',
};
const anchor = { getBoundingClientRect: () => ({ left: 340, right: 380, top: 8, bottom: 48 }) };
const items = [{ label: 'Edit' }, { label: 'Share', isDisabled: true }, { label: 'Delete', isDestructive: true }];

test('a menu gives the chosen position and closes', async () => {
  render(
    <PlatformHost colors={colors} locale="en" texts={{ ok: 'OK', cancel: 'Cancel', loading: '', copied: 'Copied' }} />,
  );
  let chosen: Promise<number | undefined> | undefined;
  act(() => {
    chosen = showMenu({ anchor, items });
  });
  fireEvent.press(screen.getByText('Share'));
  fireEvent.press(screen.getByText('Delete'));
  expect(await chosen).toBe(2);
  expect(screen.queryByText('Edit')).toBeNull();
});

test('a menu keeps clear of the bars, and finds its field in the sheet of an iOS dialog', () => {
  const window = { width: 390, height: 844, insets: { top: 47, right: 0, bottom: 34, left: 0 } };
  const box = (top: number, bottom: number) => ({
    getBoundingClientRect: () => ({ left: 16, right: 374, top, bottom }),
  });
  const sheet = {
    tagName: 'RN:RNSModalScreen',
    getBoundingClientRect: () => ({ left: 0, right: 390, top: 0, bottom: 784 }),
  };

  expect(placeMenu(box(100, 156), window)).toEqual({ left: 16, top: 156, maxHeight: 844 - 34 - 156 - 8 });
  expect(placeMenu(box(700, 756), window)).toEqual({ left: 16, bottom: 144, maxHeight: 700 - 47 - 8 });
  expect(placeMenu({ ...box(100, 156), parentElement: sheet }, window)).toMatchObject({ top: 216 });
});

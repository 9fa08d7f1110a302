import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PlatformHost } from '@/platform/host';
import { showMenu } from '.';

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
  render(<PlatformHost colors={colors} locale="en" texts={{ ok: 'OK', cancel: 'Cancel', copied: 'Copied' }} />);
  let chosen: Promise<number | undefined> | undefined;
  act(() => {
    chosen = showMenu({ anchor, items });
  });
  fireEvent.press(screen.getByText('Share'));
  fireEvent.press(screen.getByText('Delete'));
  expect(await chosen).toBe(2);
  expect(screen.queryByText('Edit')).toBeNull();
});

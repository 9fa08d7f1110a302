import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DialogHost } from '@/platform/dialogHost';
import { openOverlay } from '@/platform/dialogHost/overlays';
import { Rows } from './Rows';

const rooms = [{ id: 1, title: 'Atlas' }, { id: 2 }, { id: 3, title: 'Compass' }] as { id: number; title: string }[];

function Broken(): null {
  throw new Error('No label');
}

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

test('skips a row that fails to render, and retries when its item has changed', () => {
  const getRows = (items: typeof rooms) => (
    <Rows items={items}>{({ title }) => <Text>{title.toUpperCase()}</Text>}</Rows>
  );
  const readRows = () => screen.getAllByText(/./).map(({ props }) => props.children);
  render(getRows(rooms));
  expect(readRows()).toEqual(['ATLAS', 'COMPASS']);
  screen.rerender(getRows(rooms.map((room) => ({ ...room, title: room.title ?? 'Beacon' }))));
  expect(readRows()).toEqual(['ATLAS', 'BEACON', 'COMPASS']);
});

test('closes a menu that fails to render, and still opens the next one', async () => {
  render(<DialogHost colors={{} as never} locale="en" texts={{} as never} />);
  const end = jest.fn();
  await act(async () => {
    openOverlay(() => <Broken />).then(end);
  });
  expect(end).toHaveBeenCalledWith(undefined);
  await act(async () => {
    openOverlay(() => <Text>Edit</Text>);
  });
  expect(screen.getByText('Edit')).toBeOnTheScreen();
});

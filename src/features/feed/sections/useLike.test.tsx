import { act, renderHook } from '@testing-library/react-native';
import { useLike } from './useLike';

const mockNavigate = jest.fn();
let mockUserRef: string | undefined;
jest.mock('@/data/selectors/user', () => ({ useSelectorUserRef: () => mockUserRef }));
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));

const send = jest.fn<Promise<unknown>, [boolean]>(() => Promise.resolve());
beforeEach(() => {
  jest.useFakeTimers();
  send.mockClear();
  mockUserRef = 'ben';
});

function open() {
  const { result, rerender, unmount } = renderHook(
    (known: { isLiked: boolean; likesCount: number }) => useLike({ ...known, send }),
    { initialProps: { isLiked: false, likesCount: 4 } },
  );
  const getHeart = () => `${result.current.isLiked ? '♥' : '♡'} ${result.current.likesCount}`;
  const tap = () => act(() => result.current.toggle());
  const rest = () => act(() => jest.advanceTimersByTimeAsync(200));
  return { rerender, unmount, getHeart, tap, rest };
}

test('shows each tap immediately, and sends only the last state if it has changed', async () => {
  const { getHeart, tap, rest } = open();
  tap();
  expect(getHeart()).toBe('♥ 5');
  tap();
  expect(getHeart()).toBe('♡ 4');
  await rest();
  expect(send).not.toHaveBeenCalled();

  for (let count = 0; count < 3; count += 1) tap();
  await rest();
  expect(send.mock.calls).toEqual([[true]]);
});

test('rolls back a like that fails', async () => {
  send.mockRejectedValueOnce(new Error());
  const { getHeart, tap, rest } = open();
  tap();
  await rest();
  expect(getHeart()).toBe('♡ 4');
});

test('removes the like if the user taps again while it is being sent', async () => {
  let respond = () => {};
  send.mockReturnValueOnce(new Promise<void>((resolve) => (respond = resolve)));
  const { rerender, getHeart, tap, rest } = open();
  tap();
  await rest();
  tap();
  await rest();
  expect(getHeart()).toBe('♡ 4');
  expect(send.mock.calls).toEqual([[true]]);
  rerender({ isLiked: true, likesCount: 5 });
  await act(async () => respond());
  await rest();
  expect(send.mock.calls).toEqual([[true], [false]]);
});

test("does not count the user's own like twice when a response already includes it", async () => {
  const { rerender, getHeart, tap } = open();
  tap();
  rerender({ isLiked: true, likesCount: 9 });
  expect(getHeart()).toBe('♥ 9');
});

test('sends a pending like when its card unmounts', () => {
  const { unmount, tap } = open();
  tap();
  unmount();
  expect(send.mock.calls).toEqual([[true]]);
});

test('asks guests to sign in', () => {
  mockUserRef = undefined;
  const { getHeart, tap } = open();
  tap();
  expect(mockNavigate).toHaveBeenCalledWith('ModalAuthPopup');
  expect(getHeart()).toBe('♡ 4');
});

import { act, renderHook } from '@testing-library/react-native';
import { useLike } from './useLike';

const mockNavigate = jest.fn();
let mockUserRef: string | undefined;
jest.mock('@/data/selectors/user', () => ({ useSelectorUserRef: () => mockUserRef }));
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));

const add = jest.fn<Promise<string>, []>();
const remove = jest.fn<Promise<void>, [string]>();
beforeEach(() => {
  jest.useFakeTimers();
  add.mockReset().mockResolvedValue('like-1');
  remove.mockReset().mockResolvedValue();
  mockUserRef = 'ben';
});

function open() {
  const { result, rerender, unmount } = renderHook(
    (known: { likeId?: string; likesCount: number }) => useLike({ likeId: undefined, ...known, add, remove }),
    { initialProps: { likesCount: 4 } },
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
  expect(add).not.toHaveBeenCalled();

  for (let count = 0; count < 3; count += 1) tap();
  await rest();
  expect(add).toHaveBeenCalledTimes(1);
});

test('rolls back a like that fails', async () => {
  add.mockRejectedValueOnce(new Error());
  const { getHeart, tap, rest } = open();
  tap();
  await rest();
  expect(getHeart()).toBe('♡ 4');
});

test.each(['stays on the page', 'leaves'])(
  'removes the like if the user taps again while it is being sent, and %s',
  async (action) => {
    let respond = (_likeId: string) => {};
    add.mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
    const { rerender, unmount, getHeart, tap, rest } = open();
    tap();
    await rest();
    tap();
    await rest();
    expect(getHeart()).toBe('♡ 4');
    expect(remove).not.toHaveBeenCalled();
    if (action === 'leaves') unmount();
    else rerender({ likeId: 'like-1', likesCount: 5 });
    await act(async () => respond('like-1'));
    await rest();
    expect(remove.mock.calls).toEqual([['like-1']]);
    expect(add).toHaveBeenCalledTimes(1);
  },
);

test("does not count the user's own like twice when a response already includes it", async () => {
  const { rerender, getHeart, tap } = open();
  tap();
  rerender({ likeId: 'like-1', likesCount: 9 });
  expect(getHeart()).toBe('♥ 9');
});

test('sends a pending like when its card unmounts', () => {
  const { unmount, tap } = open();
  tap();
  unmount();
  expect(add).toHaveBeenCalledTimes(1);
});

test('asks guests to sign in', () => {
  mockUserRef = undefined;
  const { getHeart, tap } = open();
  tap();
  expect(mockNavigate).toHaveBeenCalledWith('ModalAuthPopup');
  expect(getHeart()).toBe('♡ 4');
});

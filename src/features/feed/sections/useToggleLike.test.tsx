import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { Activity } from '@/data/records/activity';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { FETCH_ACTIVITY_GET_SUCCESS, FETCH_COMMENTS_GET_SUCCESS } from '@/data/store/actions/activities';
import { createStore } from '@/data/store/createStore';
import { useToggleLike } from './useToggleLike';

const mockNavigate = jest.fn();
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));

/** A server on which four other users like the post and the comment. `own` is the user's like of either. */
function mockServer() {
  const server = { own: undefined as object | undefined, requests: [] as (string | undefined)[] };
  const getLikes = () => ({ counts: { like: server.own ? 5 : 4 }, own: { like: server.own ? [server.own] : [] } });
  const getActivity = () => {
    const { counts: reactionCounts, own: ownReactions } = getLikes();
    return { id: 'a1', reactionCounts, ownReactions } as Activity;
  };
  const getComment = () => {
    const { counts: childrenCounts, own: ownChildren } = getLikes();
    return { id: 'c1', activityRef: 'a1', type: 'comment', childrenCounts, ownChildren } as ActivityReaction;
  };
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, { method, body } = {}) => {
    if (method) server.requests.push(method);
    else await new Promise((resolve) => setTimeout(resolve, 500));
    if (method === 'POST') server.own = { ...JSON.parse(String(body)).reaction, id: 'l1' };
    if (method === 'DELETE') server.own = undefined;
    return Response.json({ reaction: server.own, activity: getActivity(), reactions: [getComment()] });
  });
  return { server, fetch, getActivity, getComment };
}

const rest = (milliseconds = 200) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function open(commentId?: string, userRef: string | undefined = 'ben') {
  jest.useFakeTimers();
  const { server, fetch, getActivity, getComment } = mockServer();
  const store = createStore();
  store.dispatch(FETCH_ACTIVITY_GET_SUCCESS({ payload: { activity: getActivity() } }));
  store.dispatch(FETCH_COMMENTS_GET_SUCCESS({ payload: { reactions: [getComment()] }, meta: { activityId: 'a1' } }));
  const location = { organization: { id: 'pier' }, userRef } as OrganizationContextValue;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <OrganizationContext value={location}>{children}</OrganizationContext>
    </Provider>
  );
  const { result } = renderHook(() => useToggleLike('a1', commentId), { wrapper });
  const getHeart = () => {
    const { activities, comments } = store.getState().activitiesReducers;
    const [own, counts] = commentId
      ? [comments[0]?.ownChildren, comments[0]?.childrenCounts]
      : [activities[0]?.ownReactions, activities[0]?.reactionCounts];
    return `${own?.like?.length ? '♥' : '♡'} ${counts?.like}`;
  };
  /** Everything that the user sees from now on. */
  const watchHeart = () => {
    const shown = new Set<string>();
    store.subscribe(() => shown.add(getHeart()));
    return shown;
  };
  return { server, fetch, getHeart, watchHeart, tap: () => act(() => result.current()) };
}

describe.each([
  ['a post', undefined],
  ['a comment', 'c1'],
])('the like button of %s', (_, commentId) => {
  test('shows each tap immediately, and sends only the last state if it has changed', async () => {
    const { server, getHeart, tap } = open(commentId);
    tap();
    expect(getHeart()).toBe('♥ 5');
    tap();
    expect(getHeart()).toBe('♡ 4');
    await rest(1000);
    expect(server.requests).toEqual([]);

    for (let count = 0; count < 3; count += 1) tap();
    await rest(1000);
    expect([server.requests, getHeart()]).toEqual([['POST'], '♥ 5']);
  });

  test('rolls back a like that the server rejects', async () => {
    const { fetch, getHeart, tap } = open(commentId);
    fetch.mockResolvedValueOnce(Response.json({}, { status: 400 }));
    tap();
    await rest();
    expect(getHeart()).toBe('♡ 4');
  });

  test.each([
    ['keeps the like when the response gets lost', { isLost: true, taps: 1 }, '♥ 5', ['POST']],
    [
      'removes the like when the user taps again before the response',
      { isLost: false, taps: 2 },
      '♡ 4',
      ['POST', 'DELETE'],
    ],
    [
      'removes the like when the user taps again and the response gets lost',
      { isLost: true, taps: 2 },
      '♡ 4',
      ['POST', 'DELETE'],
    ],
  ])('%s', async (_name, { isLost, taps }, heart, requests) => {
    const { server, fetch, getHeart, watchHeart, tap } = open(commentId);
    const respond = fetch.getMockImplementation()!;
    let finish = () => {};
    fetch.mockImplementationOnce(async (...request) => {
      const response = await respond(...request);
      await new Promise<void>((resolve) => (finish = resolve));
      if (isLost) throw new TypeError('Network request failed');
      return response;
    });
    tap();
    await rest();
    if (taps === 2) tap();
    const shown = watchHeart();
    finish();
    await rest(1000);
    expect(server.requests).toEqual(requests);
    expect([...shown]).toEqual([heart]);
    expect(getHeart()).toBe(heart);
  });
});

test('asks guests to sign in', () => {
  const { getHeart, tap } = open(undefined, '');
  tap();
  expect(mockNavigate).toHaveBeenCalledWith('ModalAuthPopup');
  expect(getHeart()).toBe('♡ 4');
});

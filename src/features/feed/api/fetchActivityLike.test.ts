import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_GET_SUCCESS } from '@/data/store/actions/activities';
import { createStore } from '@/data/store/createStore';
import { fetchActivityLikeAdd, fetchActivityLikeRemove } from './fetchActivityLike';

test('removes a like that is still being added, and does not show it again in the meantime', async () => {
  const requests: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method } = {}) => {
    requests.push(`${method} ${String(url).replace(/.*\/api/, '')}`);
    return Response.json({ reaction: { id: 'l1', activityRef: 'a1', type: 'like' } });
  });
  const store = createStore();
  const activity = { id: 'a1', reactionCounts: { like: 4 } } as Activity;
  store.dispatch(FETCH_ACTIVITY_GET_SUCCESS({ payload: { activity } }));
  const getLikes = () => {
    const [shown] = store.getState().activitiesReducers.activities;
    return `${shown?.reactionCounts?.like} likes, ${shown?.ownReactions?.like?.length} own`;
  };

  const adding = store.dispatch(fetchActivityLikeAdd({ activityId: 'a1' }));
  expect(getLikes()).toBe('5 likes, 1 own');
  const removing = store.dispatch(fetchActivityLikeRemove({ activityId: 'a1' }));
  const shown = new Set<string>();
  store.subscribe(() => shown.add(getLikes()));
  await Promise.all([adding, removing]);
  expect(requests).toEqual(['POST /reactions/v1.0', 'DELETE /reactions/v1.0/l1']);
  expect([...shown]).toEqual(['4 likes, 0 own']);
});

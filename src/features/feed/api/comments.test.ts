import { waitForResponses } from '@/data/api/lateResponsesForTests';
import type { Activity } from '@/data/records/activity';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { FETCH_ACTIVITY_GET_SUCCESS, FETCH_ACTIVITY_REACTION_ADD_SUCCESS } from '@/data/store/actions/activities';
import { createStore } from '@/data/store/createStore';
import { fetchCommentDelete } from './fetchCommentDelete';
import { fetchCommentsGet } from './fetchCommentsGet';

const [first, second] = ['c1', 'c2'].map((id) => ({ id, activityRef: 'a1', type: 'comment' }) as ActivityReaction);

function open() {
  const responses: ((response: Response | Promise<never>) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise((resolve) => responses.push(resolve)));
  const store = createStore();
  const activity = { id: 'a1', reactionCounts: { comment: 2 } } as Activity;
  store.dispatch(FETCH_ACTIVITY_GET_SUCCESS({ payload: { activity } }));
  const load = store.dispatch(fetchCommentsGet({ activityId: 'a1' }));
  /** Responds to all requests in flight. */
  const respond = async (reactions: unknown[]) => {
    const current = { ...activity, reactionCounts: { comment: reactions.length } };
    for (const resolve of responses.splice(0)) resolve(Response.json({ activity: current, reactions }));
    await waitForResponses();
  };
  const get = () => {
    const { activities, comments } = store.getState().activitiesReducers;
    return { ids: comments.map(({ id }) => id), count: activities[0]?.reactionCounts?.comment };
  };
  return { store, load, responses, respond, get };
}

test.each([
  ['does not contain it', [first]],
  ['already contains it', [first, second]],
])('shows a new comment once if the response to an earlier request %s', async (_, reactions) => {
  const { store, load, respond, get } = open();
  store.dispatch(FETCH_ACTIVITY_REACTION_ADD_SUCCESS({ payload: { reaction: second! } }));
  expect(get()).toEqual({ ids: ['c2'], count: 3 });
  await respond(reactions);
  await load;
  expect(get()).toEqual({ ids: ['c1', 'c2'], count: 3 });
});

test.each([
  ['still has the comment', [first, second], { ids: ['c1', 'c2'], count: 2 }],
  ['has deleted the comment all the same', [second], { ids: ['c2'], count: 1 }],
])('refetches the comments when the response to a deletion gets lost, and the server %s', async (_, later, shown) => {
  const { store, responses, respond, get } = open();
  await respond([first, second]);
  const deletion = store
    .dispatch(fetchCommentDelete({ activityId: 'a1', reactionId: 'c1', reactionKind: 'comment' }))
    .catch(() => undefined);
  expect(get()).toEqual({ ids: ['c2'], count: 1 });
  responses.pop()?.(Promise.reject(new TypeError('Network request failed')));
  await waitForResponses();
  await respond(later);
  await deletion;
  expect(get()).toEqual(shown);
});

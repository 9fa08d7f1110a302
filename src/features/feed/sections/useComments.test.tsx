import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { createStore } from '@/data/store/createStore';
import { addComment, likeComment, unlikeComment } from '../rules/commentChanges';
import { useComments } from './useComments';

const createReaction = (id: string, more: Partial<ActivityReaction> = {}): ActivityReaction => ({
  id,
  activityRef: 'post',
  type: 'comment',
  data: { text: id },
  userRef: 'ben',
  createDate: `2026-01-0${id}T10:00:00Z`,
  ...more,
});
const [first, second, like] = [createReaction('1'), createReaction('2'), createReaction('9', { type: 'like' })];

async function open() {
  const responses: ((reactions: ActivityReaction[]) => Promise<void>)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    () =>
      new Promise((resolve) => {
        responses.push((reactions) => {
          resolve(new Response(JSON.stringify({ reactions })));
          return waitForResponses();
        });
      }),
  );
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={createStore()}>{children}</Provider>;
  const { result } = renderHook(() => useComments('post'), { wrapper });
  await act(async () => undefined);
  return { responses, get: () => result.current, getIds: () => result.current.comments.map(({ id }) => id) };
}

test.each([
  ['does not contain it', [first]],
  ['already contains it', [second, first]],
])('shows a new comment once if the response to an earlier request %s', async (_, comments) => {
  const { responses, get, getIds } = await open();
  act(() => get().change(addComment(second)));
  expect(getIds()).toEqual(['2']);
  await responses[0]?.(comments);
  expect(getIds()).toEqual(['1', '2']);
});

test('counts a like only once, and shows other likes after a refetch', async () => {
  const { responses, get } = await open();
  await responses[0]?.([first]);
  const change = (next: ReturnType<typeof addComment>) => act(() => get().change(next));
  const getLikes = () => get().comments[0]?.childrenCounts?.like;
  change(likeComment('1', like));
  change(likeComment('1', like));
  expect(getLikes()).toBe(1);
  change(unlikeComment('1', like.id));
  change(unlikeComment('1', like.id));
  expect(getLikes()).toBe(0);

  await act(async () => void get().reload());
  await responses[1]?.([{ ...first, childrenCounts: { like: 7 } }]);
  expect(getLikes()).toBe(7);
});

test.each([
  ['still has the comment', [first, second], ['1', '2']],
  ['has deleted the comment all the same', [second], ['2']],
])('refetches the comments when a deletion fails, and the server %s', async (_, later, ids) => {
  const { responses, get, getIds } = await open();
  await responses[0]?.([first, second]);
  let fail = () => {};
  act(() => void get().remove('1', () => new Promise((_, reject) => (fail = () => reject(new Error())))));
  expect(getIds()).toEqual(['2']);
  await act(async () => fail());
  await responses[1]?.(later);
  expect(getIds()).toEqual(ids);
  await act(() => get().remove('2', async () => undefined));
  expect(getIds()).toEqual(ids.filter((id) => id !== '2'));
});

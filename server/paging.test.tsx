import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { waitForResponses } from '@/data/api/lateResponsesForTests';
import { refetchPages } from '@/data/api/pageRefetches';
import { useSnapshotList } from '@/data/hooks/useSnapshotList';
import type { Event } from '@/data/records/event';
import { createStore } from '@/data/store/createStore';
import { useAppSelector } from '@/data/store/hooks';
import { findSearchIndex, getListedRecords } from '@/data/store/snapshotPages';
import { fetchEventsGet } from '@/features/events/api/fetchEventsGet';
import { paginateSnapshot } from './paging';

/** Events on the mock server, and its pending requests. */
let events: Pick<Event, 'id'>[];
let open: { query: string; answer: (fails?: boolean) => Promise<void> }[];

const addEvents = (from: number, to: number) => {
  for (let id = from; id <= to; id += 1) events.push({ id: String(id) });
};

beforeEach(() => {
  events = [];
  open = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (url) =>
      new Promise((resolve, reject) => {
        const [, query = ''] = String(url).split('?');
        // The response contains the data at the time of the request, even if it arrives late.
        const body = paginateSnapshot(
          'events',
          events,
          Object.fromEntries(new URLSearchParams(query)),
          (event) => event,
        );
        const answer = (fails = false) => {
          if (fails) reject(new Error());
          else resolve(new Response(JSON.stringify(body)));
          return waitForResponses();
        };
        open.push({ query, answer });
      }),
  );
});

async function openList() {
  const store = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(
    () => {
      const state = useAppSelector(({ eventsReducers }) => eventsReducers);
      const index = findSearchIndex(state.searchIndexes, { organizationRef: 'pier' });
      const list = useSnapshotList(fetchEventsGet, { organizationId: 'pier' }, index);
      return { ...list, ids: getListedRecords(state.events, index).map(({ id }) => Number(id)) };
    },
    { wrapper },
  );
  return {
    getIds: () => result.current.ids,
    reachEnd: () => act(async () => void result.current.loadNext?.()),
    refresh: () => act(async () => void result.current.reload()),
  };
}

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

test('loads the next page from the same position if records were deleted in the meantime', async () => {
  addEvents(1, 60);
  const list = await openList();
  expect(open[0]?.query).toBe('refreshSearchToken=true&organizationRef=pier');
  await list.reachEnd();
  expect(open).toHaveLength(1);
  await open[0]?.answer();
  expect(list.getIds()).toEqual(range(1, 25));

  events.splice(0, 1);
  events.splice(29, 1);
  await list.reachEnd();
  await list.reachEnd();
  expect(open).toHaveLength(2);
  await open[1]?.answer(true);
  await list.reachEnd();
  await open[2]?.answer();
  expect(list.getIds()).toEqual([...range(1, 30), ...range(32, 50)]);

  await list.reachEnd();
  await open[3]?.answer();
  await list.reachEnd();
  expect(open).toHaveLength(4);
  expect(list.getIds().at(-1)).toBe(60);
});

test('ignores the response for an older snapshot after a refresh', async () => {
  addEvents(1, 30);
  const list = await openList();
  await open[0]?.answer();
  await list.reachEnd();
  events.unshift({ id: '0' });
  await list.refresh();
  await open[2]?.answer();
  await open[1]?.answer();
  expect(list.getIds()).toEqual(range(0, 24));
});

test('keeps all loaded pages when the list refetches automatically', async () => {
  addEvents(1, 80);
  const list = await openList();
  await open[0]?.answer();
  await list.reachEnd();
  await open[1]?.answer();
  expect(list.getIds()).toEqual(range(1, 50));

  events.unshift({ id: '0' });
  events.splice(40, 1);
  act(refetchPages);
  await open[2]?.answer();
  expect(list.getIds()).toEqual(range(1, 50));
  await open[3]?.answer();
  expect(list.getIds()).toEqual([...range(0, 39), ...range(41, 50)]);
  await list.reachEnd();
  await open[4]?.answer();
  expect(list.getIds().slice(50)).toEqual(range(51, 75));
});

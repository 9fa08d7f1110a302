import { createSelector } from 'reselect';
import { isSameId } from '@/data/comparison/ids';
import { compareDates } from '@/data/comparison/sorting';
import type { EventUser } from '@/data/records/eventUser';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { findSearchIndex, getListedRecords } from '@/data/store/snapshotPages';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectEvents = (state: RootState) => state.eventsReducers.events;
const selectEventUsers = (state: RootState) => state.eventUsersReducers.eventUsers;

/** Returns which part of the location's event list is in the store. */
export function useSelectorEventsSearchIndexByOrganizationIdInRoute() {
  const organizationRef = useRouteParameter('organizationId') ?? '';
  return useAppSelector(({ eventsReducers }) => findSearchIndex(eventsReducers.searchIndexes, { organizationRef }));
}

const selectListedEvents = createSelector(
  [selectEvents, (_: RootState, index: ReturnType<typeof findSearchIndex>) => index],
  getListedRecords,
);

/** Returns the location's events in the server's order. */
export function useSelectorEventsInRoute() {
  const index = useSelectorEventsSearchIndexByOrganizationIdInRoute();
  return useAppSelector((state) => selectListedEvents(state, index));
}

export const useSelectorEventInRoute = () => useRecordInRoute(selectEvents, 'eventId');

export const getSortedEventUsersByCreateDateAsc = (eventUsers: EventUser[]): EventUser[] =>
  [...eventUsers].sort(
    (one, other) =>
      compareDates(one.createDate, other.createDate) ||
      compareTexts(getStringToCompare(one.id), getStringToCompare(other.id)),
  );

const selectEventUsersOfEvent = createSelector(
  [selectEventUsers, (_: RootState, eventId: string | undefined) => eventId],
  (eventUsers, eventId) =>
    getSortedEventUsersByCreateDateAsc(
      eventUsers.filter(({ deleteDate, eventRef }) => eventRef === eventId && !deleteDate),
    ),
);

/** Returns the hosts and attendees of an event that the viewer can see, in the order in which they have joined. */
export const useSelectorEventUsers = (eventId: string | undefined) =>
  useAppSelector((state) => selectEventUsersOfEvent(state, eventId));

/** Returns a ticket by its id, if it is in the store. */
export const useSelectorEventUser = (eventUserId: string | undefined) =>
  useAppSelector((state) => selectEventUsers(state).find(({ id }) => isSameId(id, eventUserId)));

export const useSelectorEventUserInRoute = () => useRecordInRoute(selectEventUsers, 'eventUserId');

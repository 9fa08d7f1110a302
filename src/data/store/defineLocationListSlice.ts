import type { ActionDefinition, ResponseActionDefinition } from './defineAction';
import { defineListSlice } from './defineListSlice';
import type { Slice } from './defineSlice';
import {
  type HasId,
  isOfOtherOrganization,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
  removeItem,
} from './lists';

/** Defines a slice for records that belong to a location. A fetched list replaces the records of its location. */
export function defineLocationListSlice<
  List extends string,
  Name extends string,
  Item extends HasId & { organizationRef: string },
>(
  list: List,
  name: Name,
  actions: {
    listed: ResponseActionDefinition<Record<List, Item[]>, { organizationId: string }>;
    received: ResponseActionDefinition<Record<Name, Item>, undefined>[];
    deleted: ActionDefinition<{ meta: Record<`${Name}Id`, string> }>;
  },
): Slice<Record<List, Item[]>> {
  return defineListSlice<Record<List, Item[]>>(list, (on) => {
    on(actions.listed, (items, { meta, payload }) =>
      itemsUpdateIfNotDeepEqualReducer(items, payload[list], isOfOtherOrganization(meta.organizationId)),
    );
    on(actions.received, (items, { payload }) => itemUpdateIfNotDeepEqualReducer(items, payload[name]));
    on(actions.deleted, (items, { meta }) => removeItem(items, meta[`${name}Id`]));
  });
}

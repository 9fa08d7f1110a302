import { applyEdits, type Changes } from '@/data/helpers/edits';
import type { StoreCall } from './storeCall';

/**
 * Changes some fields of a record that the server takes whole: lays them over the record as the server has it by then,
 * so that nothing is undone that others have changed since the screen opened. `getEdits` tells which fields those are.
 */
export const storeChange =
  <Name extends string, Item extends object, Ids extends object, Result>(
    name: Name,
    fetch: StoreCall<Ids, { payload: { [_ in Name]: Item } }>,
    update: StoreCall<NoInfer<Ids & { [_ in Name]: Item }>, Result>,
  ): StoreCall<Ids & { changes: Changes<Item> }, Result> =>
  ({ changes, ...ids }) =>
  async (dispatch) => {
    const current = (await dispatch(fetch(ids as unknown as Ids))).payload[name];
    return dispatch(update({ ...ids, [name]: { ...current, ...applyEdits(current, changes) } } as never));
  };

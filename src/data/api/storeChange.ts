import { applyEdits, type Changes } from '@/data/helpers/edits';
import type { StoreCall } from './storeCall';

interface Change<Item> {
  changes: Changes<Item>;
  /** Raises what speaks against the change by then, or asks the user. */
  check?: (current: Item, changed: Item) => unknown;
}

/**
 * Changes some fields of a record that the server takes whole: lays them over the record as the server has it by then,
 * so that nothing is undone that others have changed since the screen opened. `getEdits` tells which fields those are.
 */
export const storeChange =
  <Name extends string, Answer extends { [_ in Name]: object }, Ids extends object, Result>(
    name: Name,
    fetch: StoreCall<Ids, { payload: Answer }>,
    update: StoreCall<NoInfer<Ids & Pick<Answer, Name>>, Result>,
  ): StoreCall<Ids & Change<Answer[Name]>, Result> =>
  ({ changes, check, ...ids }) =>
  async (dispatch) => {
    const current = (await dispatch(fetch(ids as unknown as Ids))).payload[name];
    const changed = { ...current, ...applyEdits(current, changes) };
    await check?.(current, changed);
    return dispatch(update({ ...ids, [name]: changed } as never));
  };

import { isEquivalent } from '@/data/comparison/equivalence';
import { applyEdits, createEdits } from '@/data/forms/edits';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import type { ResponseActionDefinition } from '@/data/store/defineAction';
import { getErrorWithFields, isOutcomeUnknown } from './apiError';
import { createApiThunk, type ThunkCreator } from './createApiThunk';
import { EXCEPTION_CREATED_BEFORE } from './exceptions';
import { REQUEST_TIMEOUT } from './fetchApi';
import { fetchJson } from './fetchJson';
import { findCreatedRecord, searchIfAllowed } from './findCreatedRecord';
import { parseJsonWithoutNulls, stringifyTrimmed } from './json';
import { path } from './path';
import { type ApiRequest, get, postIdempotent, put } from './requests';
import { isCreatedAfter } from './serverClock';
import {
  getTopScreenKey,
  getUnconfirmedRequestsBySubject,
  removeUnconfirmedRequests,
  storeUnconfirmedRequest,
} from './unconfirmedRequests';

/** Not all servers return `userRef` and `createDate`. */
interface CreatedRecord {
  id: string;
  organizationRef?: string;
  userRef?: string;
  createDate?: string;
}

interface NewRecordThunkOptions<Name extends string, Made> {
  /** Name of the record in requests and responses, such as `room`. */
  name: Name;
  /** Path for creating a record and, followed by its id, for updating it. */
  recordsPath: string;
  /** Request for the list of records, if it has another path. */
  getList?: (fields: Partial<Made>) => ApiRequest;
  success: ResponseActionDefinition<{ [_ in Name]: Made }, undefined>;
  /** Fields that a retry may update, by default all. A retry that changes any other field creates another record. */
  changeable?: readonly (keyof Made)[];
}

/** Fields of the new record, and the key of the form's draft. */
export interface NewRecordArgs<Fields> {
  edited: Fields;
  draft?: string;
}

/**
 * Returns a call that creates a record, such as a room or a comment, without duplicates. If an earlier attempt with the
 * same draft or content has succeeded although its response got lost, uses that record instead. Only the screen that
 * has sent the earlier attempt updates the record, because a restored draft lacks its photos, and the user may have
 * replaced its text.
 */
export function createNewRecordThunk<Name extends string, Item extends CreatedRecord>({
  name,
  recordsPath,
  getList = ({ organizationRef }) => get(recordsPath, { organizationRef }),
  success,
  changeable,
}: NewRecordThunkOptions<Name, Item>): ThunkCreator<NewRecordArgs<Partial<Item>>, ReturnType<typeof success>> {
  type Fields = Partial<Item>;
  const create = createApiThunk({
    request: ({ unconfirmedRequest, ...fields }: Fields & { unconfirmedRequest: UnconfirmedRequest }) =>
      postIdempotent(recordsPath, { [name]: fields }, unconfirmedRequest),
    success,
  });
  const update = createApiThunk({
    request: (record: Item) => put(recordsPath + path`/${record.id}`, { [name]: record }),
    success,
  });
  const getFields = ({ request }: UnconfirmedRequest) => parseJsonWithoutNulls<{ [_ in Name]: Fields }>(request)[name];

  /** Finds the record that one of these attempts has created, and updates it to the last attempt. */
  const recover: ThunkCreator<UnconfirmedRequest[], ReturnType<typeof success> | undefined> =
    (sent) => async (dispatch) => {
      const edited = getFields(sent.at(-1)!);
      const response = await searchIfAllowed(() => fetchJson<object>(getList(edited)));
      // The first attempt may have created the record, and a later one updated it. So compare the fields of each attempt,
      // but always the date of the first.
      const date = Math.min(...sent.map((unconfirmedRequest) => unconfirmedRequest.date));
      const find = (unconfirmedRequest: UnconfirmedRequest) =>
        response && findCreatedRecord({ ...unconfirmedRequest, date }, response);
      const arrived = sent.find(find);
      if (!arrived) return undefined;

      const made = find(arrived) as unknown as Item;
      const changes = applyEdits<Item>(made, createEdits(edited as Item, getFields(arrived)));
      // If the record has no author and was created after the request's timeout, another user has created it. Use the
      // record, but don't update it.
      const isOwn = made.userRef || !isCreatedAfter(made.createDate ?? '', arrived.date + REQUEST_TIMEOUT);
      const names = Object.keys(changes) as (keyof Item)[];
      if (!names.every((each) => isOwn && (!changeable || changeable.includes(each)))) return undefined;
      if (names.length > 0 && arrived.screen !== sent.at(-1)?.screen) {
        removeUnconfirmedRequests(sent);
        throw getErrorWithFields({ type: EXCEPTION_CREATED_BEFORE });
      }
      // Lists may omit some fields, so take them from the request.
      return names.length > 0
        ? dispatch(update({ ...edited, ...made, ...changes }))
        : dispatch(success({ payload: { [name]: made } } as never));
    };

  return ({ edited, draft }) =>
    async (dispatch) => {
      const open = getUnconfirmedRequestsBySubject(recordsPath).filter(
        (unconfirmedRequest) =>
          (draft && unconfirmedRequest.draft === draft) || isEquivalent(getFields(unconfirmedRequest), edited),
      );
      // Marks the draft as sent. Do this before the first `await`, because text that is typed later must stay a draft.
      const latest = storeUnconfirmedRequest(recordsPath, stringifyTrimmed({ [name]: edited }), {
        draft,
        screen: getTopScreenKey(),
      });
      const sent = [...open.filter(({ key }) => key !== latest.key), latest];
      const recovered = open.length > 0 && (await dispatch(recover(sent)));
      const made =
        recovered ||
        (await dispatch(create({ ...edited, unconfirmedRequest: latest })).catch(async (error) => {
          // If only the response got lost, the record exists: return it instead of an error.
          const arrived = isOutcomeUnknown(error) && (await dispatch(recover(sent)).catch(() => undefined));
          if (arrived) return arrived;
          throw error;
        }));
      removeUnconfirmedRequests(sent, true);
      return made;
    };
}

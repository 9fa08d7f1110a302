import { applyEdits, getEdits } from '@/data/helpers/edits';
import { isSame } from '@/data/helpers/sameness';
import type { Intention } from '@/data/records/intention';
import type { AnswerDefinition } from '@/data/store/defineAction';
import { getErrorWithFields, isAnswerLost } from './apiError';
import { EXCEPTION_CREATED_BEFORE } from './exceptions';
import { REQUEST_TIME_LIMIT } from './fetchApi';
import { findMade, unlessRefused } from './findSent';
import { endIntentions, getOpenIntentions, getScreen, startIntention } from './intentions';
import { readJson, writeJson } from './json';
import { path } from './path';
import { plainCall } from './plainCall';
import { type ApiRequest, get, postOnce, put } from './requests';
import { isMadeSince } from './serverClock';
import { type StoreCall, storeCall } from './storeCall';

/** Not all servers return `userRef` and `createDate`. */
interface CreatedRecord {
  id: string;
  organizationRef?: string;
  userRef?: string;
  createDate?: string;
}

interface Kind<Name extends string, Made> {
  /** Name of the record in requests and responses, such as `room`. */
  name: Name;
  /** Path for creating a record and, followed by its id, for updating it. */
  recordsPath: string;
  /** Request for the list of records, if it has another path. */
  getList?: (fields: Partial<Made>) => ApiRequest;
  success: AnswerDefinition<{ [_ in Name]: Made }, undefined>;
  /** Fields that can be updated later, by default all. If a retry differs in others, it creates another record. */
  changeable?: readonly (keyof Made)[];
}

/** Fields of the new record, and the key of the form's draft. */
export interface Creation<Fields> {
  edited: Fields;
  draft?: string;
}

/**
 * Returns a call that creates a record, such as a room or a comment, without duplicates. If an earlier attempt with the
 * same draft or content has succeeded although its response got lost, uses that record instead. Only the screen that has
 * sent the earlier attempt updates the record: the draft of a closed form comes back without its photos, and the user may
 * be writing something else over it.
 */
export function storeCreate<Name extends string, Made extends CreatedRecord>({
  name,
  recordsPath,
  getList = ({ organizationRef }) => get(recordsPath, { organizationRef }),
  success,
  changeable,
}: Kind<Name, Made>): StoreCall<Creation<Partial<Made>>, ReturnType<typeof success>> {
  type Fields = Partial<Made>;
  const make = storeCall({
    request: ({ intention, ...fields }: Fields & { intention: Intention }) =>
      postOnce(recordsPath, { [name]: fields }, intention),
    success,
  });
  const change = storeCall({
    request: (record: Made) => put(recordsPath + path`/${record.id}`, { [name]: record }),
    success,
  });
  const getFields = ({ request }: Intention) => readJson<{ [_ in Name]: Fields }>(request)[name];

  /** Finds the record that one of these attempts has created, and updates it to the last attempt. */
  const recover: StoreCall<Intention[], ReturnType<typeof success> | undefined> = (sent) => async (dispatch) => {
    const edited = getFields(sent.at(-1)!);
    const answer = await unlessRefused(() => plainCall<object>(getList(edited)));
    // The first attempt may have created the record, and a later one updated it. So compare the fields of each attempt,
    // but always the date of the first.
    const date = Math.min(...sent.map((intention) => intention.date));
    const find = (intention: Intention) => answer && findMade({ ...intention, date }, answer);
    const arrived = sent.find(find);
    if (!arrived) return undefined;

    const made = find(arrived) as unknown as Made;
    const changes = applyEdits<Made>(made, getEdits(edited as Made, getFields(arrived)));
    // Without an author, a record created after the request's timeout is another user's. Use it, but don't update it.
    const isOwn = made.userRef || !isMadeSince(made.createDate ?? '', arrived.date + REQUEST_TIME_LIMIT);
    const names = Object.keys(changes) as (keyof Made)[];
    if (!names.every((each) => isOwn && (!changeable || changeable.includes(each)))) return undefined;
    if (names.length > 0 && arrived.screen !== sent.at(-1)?.screen) {
      endIntentions(sent);
      throw getErrorWithFields({ type: EXCEPTION_CREATED_BEFORE });
    }
    // Lists may omit some fields, so take them from the request.
    return names.length > 0
      ? dispatch(change({ ...edited, ...made, ...changes }))
      : dispatch(success({ payload: { [name]: made } } as never));
  };

  return ({ edited, draft }) =>
    async (dispatch) => {
      const open = getOpenIntentions(recordsPath).filter(
        (intention) => (draft && intention.draft === draft) || isSame(getFields(intention), edited),
      );
      // Marks the draft as sent. Do this before the first `await`, because text that is typed later must stay a draft.
      const latest = startIntention(recordsPath, writeJson({ [name]: edited }), { draft, screen: getScreen() });
      const sent = [...open.filter(({ key }) => key !== latest.key), latest];
      const recovered = open.length > 0 && (await dispatch(recover(sent)));
      const made =
        recovered ||
        (await dispatch(make({ ...edited, intention: latest })).catch(async (error) => {
          // If only the response got lost, the record exists: return it instead of an error.
          const arrived = isAnswerLost(error) && (await dispatch(recover(sent)).catch(() => undefined));
          if (arrived) return arrived;
          throw error;
        }));
      endIntentions(sent, true);
      return made;
    };
}

import { applyEdits, getEdits } from '@/data/helpers/edits';
import { isSame } from '@/data/helpers/sameness';
import type { Intention } from '@/data/records/intention';
import type { AnswerDefinition } from '@/data/store/defineAction';
import { isAnswerLost } from './apiError';
import { REQUEST_TIME_LIMIT } from './fetchApi';
import { findMade, unlessRefused } from './findSent';
import { endIntentions, getOpenIntentions, startIntention } from './intentions';
import { readJson, writeJson } from './json';
import { path } from './path';
import { plainCall } from './plainCall';
import { type ApiRequest, get, postOnce, put } from './requests';
import { isMadeSince } from './serverClock';
import { type StoreCall, storeCall } from './storeCall';

/** Not every server says who has made a record, or when. */
interface CreatedRecord {
  id: string;
  organizationRef?: string;
  userRef?: string;
  createDate?: string;
}

interface Kind<Name extends string, Made> {
  /** Of one record in requests and answers. */
  name: Name;
  /** Where servers make them and, with its id, change one. */
  recordsPath: string;
  /** Where they are listed, if that is elsewhere. */
  getList?: (fields: Partial<Made>) => ApiRequest;
  success: AnswerDefinition<{ [_ in Name]: Made }, undefined>;
  /** What can be changed of one, where that isn't everything. Whoever wants something else by then gets another one. */
  changeable?: readonly (keyof Made)[];
}

/** What somebody wants to have, and the key of the draft in which they have written that. */
export interface Creation<Fields> {
  edited: Fields;
  draft?: string;
}

/**
 * Makes what people write, such as a room or a comment, and no second one where an answer got lost: whoever sends the same
 * words again, from whichever screen, has what has arrived. What they have corrected since is changed there.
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

  /** What was sent without an answer, the latest last, if it has arrived. It is brought to what the latest says. */
  const recover: StoreCall<Intention[], ReturnType<typeof success> | undefined> = (sent) => async (dispatch) => {
    const edited = getFields(sent.at(-1)!);
    const answer = await unlessRefused(() => plainCall<object>(getList(edited)));
    // It was made with the first, and may have been changed since with any other.
    const date = Math.min(...sent.map((intention) => intention.date));
    const find = (intention: Intention) => answer && findMade({ ...intention, date }, answer);
    const arrived = sent.find(find);
    if (!arrived) return undefined;

    const made = find(arrived) as unknown as Made;
    const changes = applyEdits<Made>(made, getEdits(edited as Made, getFields(arrived)));
    // What has come later is a colleague's, who wanted the same: it is as good, but not to be changed.
    const isOwn = made.userRef || !isMadeSince(made.createDate ?? '', arrived.date + REQUEST_TIME_LIMIT);
    const names = Object.keys(changes) as (keyof Made)[];
    if (!names.every((each) => isOwn && (!changeable || changeable.includes(each)))) return undefined;
    // What lists leave out is as it was sent.
    return names.length > 0
      ? dispatch(change({ ...edited, ...made, ...changes }))
      : dispatch(success({ payload: { [name]: made } } as never));
  };

  return ({ edited, draft }) =>
    async (dispatch) => {
      const open = getOpenIntentions(recordsPath).filter(
        (intention) => (draft && intention.draft === draft) || isSame(getFields(intention), edited),
      );
      // What is typed from now on is something else.
      const latest = startIntention(recordsPath, writeJson({ [name]: edited }), { draft });
      const sent = [...open.filter(({ key }) => key !== latest.key), latest];
      const recovered = open.length > 0 && (await dispatch(recover(sent)));
      const made =
        recovered ||
        (await dispatch(make({ ...edited, intention: latest })).catch(async (error) => {
          // Where the connection holds, nobody has to hear that an answer got lost.
          const arrived = isAnswerLost(error) && (await dispatch(recover(sent)).catch(() => undefined));
          if (arrived) return arrived;
          throw error;
        }));
      endIntentions(sent, true);
      return made;
    };
}

import { applyEdits, getEdits } from '@/data/helpers/edits';
import { isSame, isTold } from '@/data/helpers/sameness';
import type { AnswerDefinition } from '@/data/store/defineAction';
import { isAnswerLost } from './apiError';
import { REQUEST_TIME_LIMIT } from './fetchApi';
import { unlessRefused } from './findSent';
import { endIntentions, getOpenIntentions, isMadeFor } from './intentions';
import { readJson } from './json';
import { path } from './path';
import { plainCall } from './plainCall';
import { get, postOnce, put } from './requests';
import { isMadeSince } from './serverClock';
import { type StoreCall, storeCall } from './storeCall';

/** What all records of a location have. Not every server dates all of them. */
interface LocationRecord {
  id: string;
  organizationRef?: string;
  /** Of its author, where many write. */
  userRef?: string;
  createDate?: string;
  deleteDate?: string | null;
}

interface Kind<Name extends string, Made> {
  /** Of one record in requests and answers. */
  name: Name;
  /** Where servers list them, make them and, with its id, change one. */
  recordsPath: string;
  /** Where they are listed instead, if that begins with the newest. */
  newestPath?: string;
  success: AnswerDefinition<{ [_ in Name]: Made }, undefined>;
  /** What can be changed of one, where that isn't everything. Whoever wants something else by then gets another one. */
  changeable?: readonly (keyof Made)[];
}

/** What somebody wants to have. */
export interface Creation<Fields> {
  edited: Fields;
  /** What the same form has sent before, and may have arrived though its answer got lost. */
  sent?: readonly Fields[];
}

/**
 * Makes a record of a location, and no second one when its form is sent again. Not every server knows what it has heard
 * before: so the record is looked for, and changed to what is wanted by now.
 */
export function storeCreate<Name extends string, Made extends LocationRecord>({
  name,
  recordsPath,
  newestPath,
  success,
  changeable,
}: Kind<Name, Made>): StoreCall<Creation<Partial<Made>>, ReturnType<typeof success>> {
  const make = storeCall({
    request: (fields: Partial<Made>) => postOnce(recordsPath, { [name]: fields }),
    success,
  });
  const change = storeCall({
    request: (record: Made) => put(recordsPath + path`/${record.id}`, { [name]: record }),
    success,
  });

  /** Goes through all pages, where there are several. */
  const find = async (isWanted: (record: Made) => boolean, question: Question): Promise<Made | undefined> => {
    const page = await plainCall<Page>(get(newestPath ?? recordsPath, { ...question }));
    const { searchQueryNext, searchToken, ...lists } = page;
    const records = Object.values(lists).flat().filter(isRecord) as Made[];
    const found = records.find(isWanted);
    if (found || newestPath || !searchQueryNext) return found;
    return find(isWanted, { ...question, searchToken, offset: (question.offset ?? 0) + records.length });
  };

  /** What was sent without an answer, if it has arrived. */
  const recover: StoreCall<Creation<Partial<Made>>, ReturnType<typeof success> | undefined> =
    ({ edited, sent = [] }) =>
    async (dispatch) => {
      const versions = [...sent, edited];
      const open = getOpenIntentions(recordsPath).filter(({ request }) =>
        versions.some((fields) => isSame(readJson(request), { [name]: fields })),
      );
      const [first, last] = [open[0], open.at(-1)];
      if (!first || !last) return undefined;

      /** What has come later is a colleague's, who wanted the same: it is as good, but not to be changed. */
      const isOwn = ({ createDate = '', userRef }: Made) =>
        userRef || !isMadeSince(createDate, last.date + REQUEST_TIME_LIMIT);
      const isMade = (record: Made) =>
        !record.deleteDate &&
        isMadeFor(first, record) &&
        (isOwn(record) ? versions : [edited]).some((fields) => isToldBy(record, fields));
      const made = await unlessRefused(() => find(isMade, { organizationRef: edited.organizationRef }));
      if (!made) return undefined;

      const arrived = versions.find((fields) => isToldBy(made, fields)) ?? {};
      const changes = applyEdits<Made>(made, getEdits(edited as Made, arrived));
      const names = Object.keys(changes) as (keyof Made)[];
      if (changeable && !names.every((each) => changeable.includes(each))) return undefined;
      const result =
        names.length > 0
          ? await dispatch(change({ ...made, ...changes }))
          : dispatch(success({ payload: { [name]: made } } as never));
      endIntentions(open);
      return result;
    };

  return (creation) => async (dispatch) => {
    const recovered = await dispatch(recover(creation));
    if (recovered) return recovered;
    try {
      return await dispatch(make(creation.edited));
    } catch (error) {
      // Where the connection holds, nobody has to hear that an answer got lost.
      const arrived = isAnswerLost(error) && (await dispatch(recover(creation)).catch(() => undefined));
      if (arrived) return arrived;
      throw error;
    }
  };
}

interface Question {
  organizationRef: string | undefined;
  searchToken?: string;
  offset?: number;
}

interface Page {
  searchToken?: string;
  searchQueryNext?: string;
  [list: string]: unknown;
}

const isRecord = (value: unknown) => typeof value === 'object';

/** Pictures and lists are told in many ways. */
const isToldBy = (record: object, fields: object) =>
  Object.entries(fields).every(
    ([name, value]) =>
      value === undefined || isRecord(value) || isTold((record as Record<string, unknown>)[name], value),
  );

import { applyEdits, getEdited, getEdits, pickFields } from '@/data/helpers/edits';
import { joinTexts } from '@/data/helpers/joinTexts';
import { isSame } from '@/data/helpers/sameness';
import { type ApiError, getErrorWithFields } from './apiError';
import { EXCEPTION_TEXT_CHANGED_MEANWHILE } from './exceptions';
import { getOpenIntentions, remember, startIntention } from './intentions';
import { readJson, writeJson } from './json';
import { runInOrder } from './runInOrder';
import { watchSession } from './session';
import type { StoreCall } from './storeCall';
import { checkSeen } from './storeDecision';

/** Some fields of a record, before and after the user has edited them. */
export interface Edit<Fields> {
  /** Values when the form was opened. A field that is missing here counts as edited if it has a value now. */
  opened?: Partial<Fields>;
  edited: Partial<Fields>;
  /** Key of the form's draft. */
  draft?: string;
}

type NameOf<Fields> = keyof Fields & string;

/** How the fields of a record depend on each other when several users edit it at the same time. */
export interface Ties<Fields> {
  /** Long texts. If another user has edited the same one, both versions are merged for the user to check. */
  texts?: readonly NameOf<Fields>[];
  /** Fields that are saved along with an edited one. Example: a new `startDate` also saves the form's `endDate`. */
  takesAlong?: { readonly [Changed in NameOf<Fields>]?: readonly NameOf<Fields>[] };
  /**
   * Fields that an edited one depends on. Example: a new `wifiPassword` is not saved if the `wifiSSID` has changed
   * since.
   */
  isFor?: { readonly [Changed in NameOf<Fields> | 'anything']?: readonly NameOf<Fields>[] };
  /**
   * Fields that each price is for. Example: two admins edit a package of 5 credits. One changes the price, the other
   * makes it 50 credits. The second save fails.
   */
  prices?: Prices<Fields>;
  /** Throws if the record can no longer be edited. */
  check?: (current: Fields) => void;
  /** Adds fields that have to change along with the edited ones. */
  complete?: (changes: Partial<Fields>, current: Fields) => Partial<Fields>;
}

/**
 * Price fields that admins edit. The server calculates discounted prices, and `plan…` fields are the individual terms
 * of a subscription.
 */
type PriceName<Fields> = Exclude<
  Extract<NameOf<Fields>, 'price' | `price${string}` | `${string}Price`>,
  `plan${string}` | `${string}Discounted`
>;

type Prices<Fields> = { readonly [_ in PriceName<Fields>]: readonly [NameOf<Fields>, ...NameOf<Fields>[]] };

/** Requires `prices` if the record has price fields. */
type NeededTies<Fields> = [PriceName<Fields>] extends [never]
  ? [ties?: Ties<Fields>]
  : [ties: Ties<Fields> & { prices: Prices<Fields> }];

/** For `takesAlong` and `isFor`: each of these fields depends on all others. */
export const together = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, names])) as Record<Name, Name[]>;

/**
 * Creates a call that applies an edit to the latest version of the record, so that other users' changes stay. Fails if
 * another user has changed a field that the edit depends on (see `Ties`), or the same text: then `getJoinedTexts`
 * returns both versions. Edits of the same record are saved one after the other.
 */
export const storeChange =
  <Name extends string, Answer extends { [_ in Name]: object }, Ids extends object, Result>(
    name: Name,
    fetch: StoreCall<Ids, { payload: Answer }>,
    /**
     * Sends the request. Some endpoints need the whole record, others only the `changes`, and some check the `seen`
     * fields.
     */
    update: StoreCall<NoInfer<Ids & Pick<Answer, Name> & Laid<Answer[Name]>>, Result>,
    ...[ties = {}]: NeededTies<NoInfer<Answer[Name]>>
  ): StoreCall<Ids & Change<Answer[Name]>, Result> =>
  ({ opened, edited, draft, check, ...ids }) =>
  (dispatch) => {
    const subject = `${name} ${JSON.stringify(ids)}`;
    const ownKey = `${watchSession().asker} ${subject}`;
    return runInOrder(subject, async () => {
      const current = (await dispatch(fetch(ids as unknown as Ids))).payload[name];
      // An earlier attempt may have been saved although its response got lost. Don't take it for another user's change.
      const sent = getOpenIntentions(subject).map((intention) => ({
        draft: intention.draft,
        fields: readJson<Partial<Answer[Name]>>(intention.request),
      }));
      const arrived = sent
        .filter((attempt) => attempt.draft === draft)
        .map(({ fields }) => pickFields(fields, (field) => isSame(fields[field], current[field])));
      const own = [...sent.map(({ fields }) => fields), (lastSaved.get(ownKey) ?? {}) as Partial<Answer[Name]>];
      const laid = layOver(current, { opened: Object.assign({}, opened, ...arrived), edited }, ties, own);
      const changed = { ...current, ...laid.changes };
      await check?.(current, changed);
      const intention = startIntention(subject, writeJson(edited), { draft });
      const result = await remember(intention, dispatch(update({ ...ids, ...laid, [name]: changed } as never)));
      lastSaved.set(ownKey, { ...lastSaved.get(ownKey), ...edited });
      return result;
    });
  };

/** The values that the user has saved last of each record, to tell their own texts from other users' changes. */
const lastSaved = new Map<string, object>();

/** Fetches a record for `storeChange` by searching its list, if the API has no endpoint for a single one. */
export const fetchAmong =
  <Name extends string, Item extends { id: string }, Ids, Answer>(
    name: Name,
    fetchList: StoreCall<Ids, Answer>,
    getList: (answer: Answer) => Item[] | undefined,
  ): StoreCall<Ids & { id: string }, { payload: { [_ in Name]: Item } }> =>
  (args) =>
  async (dispatch) => {
    const record = getList(await dispatch(fetchList(args)))?.find(({ id }) => id === args.id);
    if (!record) throw getErrorWithFields({ status: 404 });
    return { payload: { [name]: record } as { [_ in Name]: Item } };
  };

export interface Change<Fields> extends Edit<Fields> {
  /**
   * Called before saving. Throws if the change is no longer possible, or asks the user. Must be a method: TypeScript
   * checks the parameters of function properties more strictly, and would reject the catalogs.
   */
  check?(current: Fields, changed: Fields): unknown;
}

interface Laid<Fields> {
  /** The latest record, without the changes. */
  current: Fields;
  changes: Partial<Fields>;
  /** Fields that the changes depend on, as the user saw them. */
  seen: Partial<Fields>;
}

function layOver<Fields extends object>(
  current: Fields,
  { opened = {}, edited }: Edit<Fields>,
  { texts = [], takesAlong = {}, isFor = {}, prices, check, complete = (changes) => changes }: Ties<Fields>,
  own: Partial<Fields>[],
): Laid<Fields> {
  check?.(current);
  const names = Object.keys(getEdited(edited, opened)) as NameOf<Fields>[];
  const isChanged = (name: NameOf<Fields>) => names.includes(name);
  const deals = Object.entries<readonly NameOf<Fields>[]>(prices ?? {}).map(([price, goods]) => [price, ...goods]);
  const purposes = names.flatMap((name) => [
    ...(isFor[name] ?? []),
    ...(isFor.anything ?? []),
    ...deals.filter((deal) => deal.includes(name)).flat(),
  ]);
  const seen = pickFields(opened, (name) => purposes.includes(name) && !isChanged(name));
  checkSeen(asShown(seen), asShown(current));
  checkTexts(
    current,
    opened,
    pickFields(edited, (name) => texts.includes(name) && isChanged(name) && name in opened),
    own,
  );

  const taken = names.flatMap((name) => takesAlong[name] ?? []);
  const edits = { ...pickFields(edited, (name) => taken.includes(name)), ...getEdits(edited, opened) };
  return { current, changes: complete(applyEdits(current, edits), current), seen };
}

/** Treats 0, false and empty texts like missing values, as forms do. */
const asShown = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, value || undefined]));

/** Throws if another user has edited the same text. `own` are versions that the user has saved before. */
function checkTexts<Fields extends object>(
  current: Fields,
  opened: Partial<Fields>,
  written: Partial<Fields>,
  own: Partial<Fields>[],
) {
  const read = (fields: Partial<Fields>, name: NameOf<Fields>) => String(fields[name] ?? '').trim();
  const overwritten = pickFields(
    written,
    (name) =>
      ![opened, written].some((fields) => isSame(fields[name], current[name])) &&
      !own.some((fields) => name in fields && isSame(fields[name], current[name])),
  );
  const names = Object.keys(overwritten) as NameOf<Fields>[];
  if (names.length === 0) return;
  throw getErrorWithFields({
    type: EXCEPTION_TEXT_CHANGED_MEANWHILE,
    status: 409,
    opened: pickFields(current, (name) => name in overwritten),
    edited: Object.fromEntries(
      names.map((name) => [name, joinTexts(read(opened, name), read(written, name), read(current, name))]),
    ),
  });
}

/** Returns an edit with both versions of each text if saving failed because another user has edited the same ones. */
export const getJoinedTexts = <Fields>(error: unknown) =>
  (error as ApiError).type === EXCEPTION_TEXT_CHANGED_MEANWHILE ? (error as Required<Edit<Fields>>) : undefined;

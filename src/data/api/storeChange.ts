import { applyEdits, getEdited, getEdits, pickFields } from '@/data/helpers/edits';
import { joinTexts } from '@/data/helpers/joinTexts';
import { isSame } from '@/data/helpers/sameness';
import { type ApiError, getErrorWithFields } from './apiError';
import { EXCEPTION_TEXT_CHANGED_MEANWHILE } from './exceptions';
import { getOpenIntentions, remember, startIntention } from './intentions';
import { readJson, writeJson } from './json';
import type { StoreCall } from './storeCall';
import { checkSeen } from './storeDecision';

/** What somebody makes of a record: some of its fields, as they found them and as they want them. */
export interface Edit<Fields> {
  /** A field that isn't here is changed, whatever it was. */
  opened?: Partial<Fields>;
  edited: Partial<Fields>;
  /** The key of the draft in which it was written. */
  draft?: string;
}

type NameOf<Fields> = keyof Fields & string;

/** What hangs together in a record that several people change at the same time. */
export interface Ties<Fields> {
  /** Texts in which people write at length: where two have changed one, both versions stay. */
  texts?: readonly NameOf<Fields>[];
  /** What goes with a changed field, as it was seen beside it: the end with the start, the terms with their plan. */
  takesAlong?: { readonly [Changed in NameOf<Fields>]?: readonly NameOf<Fields>[] };
  /** What a field is changed for: a price is agreed for one thing, and not for what has taken its place since. */
  isFor?: { readonly [Changed in NameOf<Fields> | 'anything']?: readonly NameOf<Fields>[] };
  /**
   * What each price is for. Neither is saved for another than was seen beside it: nobody gets fifty for the price of five.
   */
  prices?: Prices<Fields>;
  /** Raises why the record can't be changed any more. */
  check?: (current: Fields) => void;
  /** What else follows from the changes, in the record as it is by then. */
  complete?: (changes: Partial<Fields>, current: Fields) => Partial<Fields>;
}

/** Where people type prices. What a viewer pays is the server's work, and subscriptions are made to measure. */
type PriceName<Fields> = Exclude<
  Extract<NameOf<Fields>, 'price' | `price${string}` | `${string}Price`>,
  `plan${string}` | `${string}Discounted`
>;

type Prices<Fields> = { readonly [_ in PriceName<Fields>]: readonly [NameOf<Fields>, ...NameOf<Fields>[]] };

/** A record with prices has to say what they are for. */
type NeededTies<Fields> = [PriceName<Fields>] extends [never]
  ? [ties?: Ties<Fields>]
  : [ties: Ties<Fields> & { prices: Prices<Fields> }];

/** For `takesAlong` and `isFor`: fields that make sense only with each other. */
export const together = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, names])) as Record<Name, Name[]>;

/**
 * Changes some fields of a record, and decides for all forms what becomes of them. They are laid over the record as the
 * server has it by then, so that nothing is undone that others have changed since the form opened. Where it is about
 * something else by then, nothing is saved; nor is a text that others have changed, too: its writer gets both versions.
 */
export const storeChange =
  <Name extends string, Answer extends { [_ in Name]: object }, Ids extends object, Result>(
    name: Name,
    fetch: StoreCall<Ids, { payload: Answer }>,
    /** Servers take the whole record, or the changes alone. Some make sure themselves that it still is what was seen. */
    update: StoreCall<NoInfer<Ids & Pick<Answer, Name> & Laid<Answer[Name]>>, Result>,
    ...[ties = {}]: NeededTies<NoInfer<Answer[Name]>>
  ): StoreCall<Ids & Change<Answer[Name]>, Result> =>
  ({ opened, edited, draft, check, ...ids }) =>
  async (dispatch) => {
    const current = (await dispatch(fetch(ids as unknown as Ids))).payload[name];
    // What was sent from the same form before may have arrived, though its answer got lost.
    const subject = `${name} ${JSON.stringify(ids)}`;
    const arrived = getOpenIntentions(subject)
      .filter((sent) => sent.draft === draft)
      .map(({ request }) => readJson<Partial<Answer[Name]>>(request))
      .map((sent) => pickFields(sent, (field) => isSame(sent[field], current[field])));
    const laid = layOver(current, { opened: Object.assign({}, opened, ...arrived), edited }, ties);
    const changed = { ...current, ...laid.changes };
    await check?.(current, changed);
    const intention = startIntention(subject, writeJson(edited), { draft });
    return remember(intention, dispatch(update({ ...ids, ...laid, [name]: changed } as never)));
  };

/** For `storeChange`: the record with this id, where the server gives it only with others of its kind. */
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
  /** Raises what speaks against the change by then, or asks the user. A method, so that one kind of catalog passes for any. */
  check?(current: Fields, changed: Fields): unknown;
}

interface Laid<Fields> {
  /** The record without the changes. */
  current: Fields;
  changes: Partial<Fields>;
  /** What the changes are for. */
  seen: Partial<Fields>;
}

function layOver<Fields extends object>(
  current: Fields,
  { opened = {}, edited }: Edit<Fields>,
  { texts = [], takesAlong = {}, isFor = {}, prices, check, complete = (changes) => changes }: Ties<Fields>,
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
  );

  const taken = names.flatMap((name) => takesAlong[name] ?? []);
  const edits = { ...pickFields(edited, (name) => taken.includes(name)), ...getEdits(edited, opened) };
  return { current, changes: complete(applyEdits(current, edits), current), seen };
}

/** Forms show what is absent as 0, "no" or an empty field. */
const asShown = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, value || undefined]));

function checkTexts<Fields extends object>(current: Fields, opened: Partial<Fields>, written: Partial<Fields>) {
  const read = (fields: Partial<Fields>, name: NameOf<Fields>) => String(fields[name] ?? '').trim();
  const overwritten = pickFields(
    written,
    (name) => ![opened, written].some((fields) => isSame(fields[name], current[name])),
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

/** Where the failure is that others have changed the same texts: the edit that keeps both versions of each. */
export const getJoinedTexts = <Fields>(error: unknown) =>
  (error as ApiError).type === EXCEPTION_TEXT_CHANGED_MEANWHILE ? (error as Required<Edit<Fields>>) : undefined;

import { isEquivalent } from '@/data/comparison/equivalence';
import { applyEdits, createEdits, getChangedFields, pickFields } from '@/data/forms/edits';
import { mergeTexts } from '@/data/texts/mergeTexts';
import { type ApiError, getErrorWithFields, isOutcomeUnknown } from './apiError';
import type { ThunkCreator } from './createApiThunk';
import { throwIfChanged } from './createThunkWithConflictCheck';
import { EXCEPTION_TEXT_CHANGED_MEANWHILE } from './exceptions';
import { parseJsonWithoutNulls, stringifyTrimmed } from './json';
import { runSequentially } from './runSequentially';
import { getUnconfirmedRequestsBySubject, storeUnconfirmedRequest, trackOutcome } from './unconfirmedRequests';

/** Some fields of a record, before and after the user has edited them. */
export interface Edit<Fields> {
  /** Values when the form was opened. A field that is missing here counts as edited if it has a value now. */
  opened?: Partial<Fields>;
  edited: Partial<Fields>;
  /**
   * The stored record when the form was opened. If the form has shown defaults for empty fields, these are saved along
   * with the edit, unless another user has filled in one of these fields since.
   */
  record?: object;
  /** Key of the form's draft. */
  draft?: string;
}

type FieldName<Fields> = keyof Fields & string;

/** How the fields of a record depend on each other when several users edit it at the same time. */
export interface MergeRules<Fields> {
  /** Long texts. If another user has edited the same one, both versions are merged for the user to check. */
  texts?: readonly FieldName<Fields>[];
  /** Fields that are saved along with an edited one. Example: a new `startDate` also saves the form's `endDate`. */
  savedTogether?: { readonly [Changed in FieldName<Fields>]?: readonly FieldName<Fields>[] };
  /**
   * Fields that an edited one depends on. Example: a new `wifiPassword` is not saved if the `wifiSSID` has changed
   * since.
   */
  dependsOn?: { readonly [Changed in FieldName<Fields> | 'anything']?: readonly FieldName<Fields>[] };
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
type PriceFieldName<Fields> = Exclude<
  Extract<FieldName<Fields>, 'price' | `price${string}` | `${string}Price`>,
  `plan${string}` | `${string}Discounted`
>;

type Prices<Fields> = { readonly [_ in PriceFieldName<Fields>]: readonly [FieldName<Fields>, ...FieldName<Fields>[]] };

/** Requires `prices` if the record has price fields. */
type RequiredMergeRules<Fields> = [PriceFieldName<Fields>] extends [never]
  ? [rules?: MergeRules<Fields>]
  : [rules: MergeRules<Fields> & { prices: Prices<Fields> }];

/** For `savedTogether` and `dependsOn`: each of these fields depends on all others. */
export const createMutualDependencies = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, names])) as Record<Name, Name[]>;

/**
 * Creates a call that applies an edit to the latest version of the record, so that other users' changes stay. Fails if
 * another user has changed a field that the edit depends on (see `MergeRules`), or the same text: then `getTextConflict`
 * returns both versions. If the response gets lost, saves once more, which changes nothing if the edit has arrived. Edits
 * of the same record are saved one after the other.
 */
export const createEditThunk =
  <Name extends string, Fetched extends { [_ in Name]: object }, Ids extends object, Result>(
    name: Name,
    fetch: ThunkCreator<Ids, { payload: Fetched }>,
    /**
     * Sends the request. Some endpoints need the whole record, others only the `changes`, and some check the `seen`
     * fields.
     */
    update: ThunkCreator<NoInfer<Ids & Pick<Fetched, Name> & EditRequest<Fetched[Name]>>, Result>,
    ...[rules = {}]: RequiredMergeRules<NoInfer<Fetched[Name]>>
  ): ThunkCreator<Ids & EditArgs<Fetched[Name]>, Result> =>
  ({ opened, edited, record, draft, check, ...ids }) =>
  (dispatch) => {
    const subject = `${name} ${JSON.stringify(ids)}`;
    const save = async (before?: Fetched[Name]): Promise<Result> => {
      const current = (await dispatch(fetch(ids as unknown as Ids))).payload[name];
      // An earlier attempt may have been saved although its response got lost. Don't take it for another user's change.
      const sent = getUnconfirmedRequestsBySubject(subject).map((unconfirmedRequest) => ({
        draft: unconfirmedRequest.draft,
        fields: parseJsonWithoutNulls<Partial<Fetched[Name]>>(unconfirmedRequest.request),
      }));
      const arrived = sent
        .filter((attempt) => attempt.draft === draft)
        .map(({ fields }) => pickFields(fields, (field) => isEquivalent(fields[field], current[field])));
      const own = sent.map(({ fields }) => fields);
      const edit = { opened: Object.assign({}, record, opened, ...arrived), edited, record };
      const merged = mergeEdit(current, edit, rules, own);
      const changed = { ...current, ...merged.changes };
      if (!before) await check?.(current, changed);
      const unconfirmedRequest = storeUnconfirmedRequest(subject, stringifyTrimmed(edited), { draft });
      try {
        return await trackOutcome(
          unconfirmedRequest,
          dispatch(update({ ...ids, ...merged, before: before ?? current, [name]: changed } as never)),
        );
      } catch (error) {
        if (before || !isOutcomeUnknown(error)) throw error;
        // The server may have saved the edit although the response got lost.
        return save(current);
      }
    };
    return runSequentially(subject, () => save());
  };

/** Fetches a record for `createEditThunk` by searching its list, if the API has no endpoint for a single one. */
export const createListItemFetcher =
  <Name extends string, Item extends { id: string }, Ids, Fetched>(
    name: Name,
    fetchList: ThunkCreator<Ids, Fetched>,
    getList: (response: Fetched) => Item[] | undefined,
  ): ThunkCreator<Ids & { id: string }, { payload: { [_ in Name]: Item } }> =>
  (args) =>
  async (dispatch) => {
    const record = getList(await dispatch(fetchList(args)))?.find(({ id }) => id === args.id);
    if (!record) throw getErrorWithFields({ status: 404 });
    return { payload: { [name]: record } as { [_ in Name]: Item } };
  };

export interface EditArgs<Fields> extends Edit<Fields> {
  /**
   * Called before the first attempt to save. Throws if the change is no longer possible, or asks the user. Must be a
   * method: TypeScript checks the parameters of function properties more strictly, and would reject the catalogs.
   */
  check?(current: Fields, changed: Fields): unknown;
}

interface EditRequest<Fields> extends MergedEdit<Fields> {
  /** The record before the first attempt to save. */
  before: Fields;
}

interface MergedEdit<Fields> {
  /** The latest record, without the changes. */
  current: Fields;
  changes: Partial<Fields>;
  /** Values of the fields that the changes depend on, as shown to the user. */
  seen: Partial<Fields>;
}

function mergeEdit<Fields extends object>(
  current: Fields,
  { opened = {}, edited, record }: Edit<Fields>,
  {
    texts = [],
    savedTogether = {},
    dependsOn = {},
    prices,
    check,
    complete = (changes) => changes,
  }: MergeRules<Fields>,
  own: Partial<Fields>[],
): MergedEdit<Fields> {
  check?.(current);
  const defaults = record && getUnsavedDefaults(current, opened, record);
  const currentWithDefaults = { ...current, ...defaults };
  const names = Object.keys(getChangedFields(edited, opened)) as FieldName<Fields>[];
  const isChanged = (name: FieldName<Fields>) => names.includes(name);
  const priceGroups = Object.entries<readonly FieldName<Fields>[]>(prices ?? {}).map(([price, goods]) => [
    price,
    ...goods,
  ]);
  const dependencies = names.flatMap((name) => [
    ...(dependsOn[name] ?? []),
    ...(dependsOn.anything ?? []),
    ...priceGroups.filter((group) => group.includes(name)).flat(),
  ]) as FieldName<Fields>[];
  // Servers can omit empty fields, so a field that the whole record lacked was empty.
  const isSeen = (name: FieldName<Fields>) => !isChanged(name) && (record !== undefined || name in opened);
  const seen = Object.fromEntries(dependencies.filter(isSeen).map((name) => [name, opened[name]])) as Partial<Fields>;
  throwIfChanged(normalizeEmptyValues(seen), normalizeEmptyValues(currentWithDefaults));
  throwOnTextConflict(
    current,
    opened,
    pickFields(edited, (name) => texts.includes(name) && isChanged(name) && name in opened),
    own,
  );

  const savedAlong = names.flatMap((name) => savedTogether[name] ?? []);
  const edits = { ...pickFields(edited, (name) => savedAlong.includes(name)), ...createEdits(edited, opened) };
  const changes = { ...defaults, ...applyEdits(currentWithDefaults, edits) };
  return { current, changes: complete(changes, current), seen };
}

/**
 * Returns the values that the form has shown for empty fields of the record. If another user has filled in one of these
 * fields since, returns none: the others may be empty on purpose, such as the closed days of a new schedule.
 */
function getUnsavedDefaults<Fields extends object>(current: Fields, shown: Partial<Fields>, record: Partial<Fields>) {
  const defaults = pickFields(shown, (name) => isEmpty(record[name]) && !isEmpty(shown[name]));
  const names = Object.keys(defaults) as FieldName<Fields>[];
  return names.every((name) => isEmpty(current[name])) ? defaults : {};
}

/** Whether forms treat a value like a missing one. */
const isEmpty = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

const normalizeEmptyValues = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, isEmpty(value) ? undefined : value]));

/** Throws if another user has edited the same text. `own` are the user's versions whose responses got lost. */
function throwOnTextConflict<Fields extends object>(
  current: Fields,
  opened: Partial<Fields>,
  written: Partial<Fields>,
  own: Partial<Fields>[],
) {
  const read = (fields: Partial<Fields>, name: FieldName<Fields>) => String(fields[name] ?? '').trim();
  const overwritten = pickFields(
    written,
    (name) =>
      ![opened, written].some((fields) => isEquivalent(fields[name], current[name])) &&
      !own.some((fields) => name in fields && isEquivalent(fields[name], current[name])),
  );
  const names = Object.keys(overwritten) as FieldName<Fields>[];
  if (names.length === 0) return;
  throw getErrorWithFields({
    type: EXCEPTION_TEXT_CHANGED_MEANWHILE,
    status: 409,
    opened: pickFields(current, (name) => name in overwritten),
    edited: Object.fromEntries(
      names.map((name) => [name, mergeTexts(read(opened, name), read(written, name), read(current, name))]),
    ),
  });
}

/** Returns an edit with both versions of each text if saving failed because another user has edited the same ones. */
export const getTextConflict = <Fields>(error: unknown) =>
  (error as ApiError).type === EXCEPTION_TEXT_CHANGED_MEANWHILE ? (error as Required<Edit<Fields>>) : undefined;

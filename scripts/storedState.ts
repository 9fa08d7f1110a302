/**
 * The state that a device stored outlives an update of the app. This writes down what the app counts on finding in it;
 * with `--check` it only tells whether the record holds. A change that an older state does not fit takes a new version
 * and a migration. As long as no release has stored anything, the record can be deleted and written anew.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { API, type Symbol as Member, SymbolFlags, type Type } from 'typescript/sync';
import { changedSlices, STORED_VERSION } from '../src/data/store/migrations';
import { slices } from '../src/data/store/rootReducer';

const recordFile = 'src/data/store/storedState.json';
const stateFile = 'src/data/store/rootReducer.ts';

/** Of the records in each stored field the members that are always there, with their types. */
type SliceShape = Record<string, Record<string, string>>;
type Shape = Record<string, SliceShape>;

function readShape(): Shape {
  const api = new API();
  const { checker } = api.createSnapshot({ openFiles: [stateFile] }).getDefaultProjectForFile(stateFile)!;

  const readMembers = <Value>(
    type: Type,
    read: (type: Type, name: string) => Value,
    isCounted?: (member: Member) => boolean,
  ) =>
    Object.fromEntries(
      checker
        .getPropertiesOfType(type)
        .filter((member) => !isCounted || isCounted(member))
        .sort((one, other) => (one.name < other.name ? -1 : 1))
        .map((member) => [member.name, read(checker.getNonNullableType(checker.getTypeOfSymbol(member)), member.name)]),
    );
  const readRecord = (field: Type) =>
    readMembers(
      checker.isArrayType(field) ? checker.getTypeArguments(field as never)[0]! : field,
      (member) => checker.typeToString(member),
      ({ flags }) => !(flags & SymbolFlags.Optional),
    );
  const isStored = (slice: string, field: string) =>
    field in slices[slice as keyof typeof slices].getStoredState({ [field]: [] } as never);

  const state = checker
    .getSymbolOfSourceFile(stateFile)!
    .getExports()
    .get('RootState' as never)!;
  const shape = readMembers(checker.getDeclaredTypeOfSymbol(state), (slice, sliceName) =>
    readMembers(slice, readRecord, (field) => isStored(sliceName, field.name)),
  );
  api.close();
  return shape;
}

/** A field that was not there is empty after a restart; a record without a member that the app counts on is a fault. */
const isReadable = (stored: SliceShape = {}, shape: SliceShape) =>
  Object.entries(shape).every(
    ([field, members]) =>
      !stored[field] || Object.entries(members).every(([name, type]) => stored[field]?.[name] === type),
  );

const shape = readShape();
const text = `${JSON.stringify({ version: STORED_VERSION, slices: shape }, null, 2)}\n`;
const recordedText = existsSync(recordFile) ? readFileSync(recordFile, 'utf8') : undefined;
const recorded: { version: number; slices: Shape } = JSON.parse(recordedText ?? text);

const migratedSlices = Object.entries(changedSlices)
  .filter(([version]) => Number(version) > recorded.version && Number(version) <= STORED_VERSION)
  .flatMap(([, names]) => names);
const faults = Object.entries(shape)
  .filter(([name, slice]) => !migratedSlices.includes(name) && !isReadable(recorded.slices[name], slice))
  .map(([name]) => `What devices stored of ${name} no longer fits: raise STORED_VERSION and name the slice there.`);

if (!faults.length && !process.argv.includes('--check')) writeFileSync(recordFile, text);
else if (!faults.length && recordedText !== text)
  faults.push(`${recordFile} is out of date: run "npm run stored-state".`);

for (const fault of faults) console.error(fault);
process.exitCode = faults.length && 1;

/**
 * The state that a device stored outlives an update of the app, and with it the requests whose answers got lost. This
 * writes down what the app counts on finding in them, so that a review sees when that changes, and says what to do where
 * phones have stored something else; with `--check` it only tells whether the record holds.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { API, type Symbol as Member, SignatureKind, SymbolFlags, type Type, TypeFlags } from 'typescript/sync';
import { changedSlices, STORED_VERSION } from '../src/data/store/migrations';
import { slices } from '../src/data/store/rootReducer';

const recordFile = 'src/data/store/storedState.json';
const stateFile = 'src/data/store/rootReducer.ts';

/** The members that are always there, with their types. */
interface Members {
  [name: string]: Members | string;
}
interface Shape {
  /** Of the records in each stored field; of anything else its type. */
  slices: Record<string, Members>;
  /** Of the requests that the app looks for, by the calls that do so. */
  requests: Members;
}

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
  const readRecord = (field: Type) => {
    const record = checker.isArrayType(field) ? checker.getTypeArguments(field as never)[0]! : field;
    // The members of texts and numbers are the language's own.
    if (record.flags & TypeFlags.Primitive) return checker.typeToString(field);
    return readMembers(
      record,
      (member) => checker.typeToString(member),
      ({ flags }) => !(flags & SymbolFlags.Optional),
    );
  };
  const isStored = (slice: string, field: string) =>
    field in slices[slice as keyof typeof slices].getStoredState({ [field]: [] } as never);

  const state = checker
    .getSymbolOfSourceFile(stateFile)!
    .getExports()
    .get('RootState' as never)!;
  const stateShape = readMembers(checker.getDeclaredTypeOfSymbol(state), (slice, sliceName) =>
    readMembers(slice, readRecord, (field) => isStored(sliceName, field.name)),
  );

  const readRequest = (type: Type): Members | string =>
    type.flags & TypeFlags.Primitive || type.flags & TypeFlags.Union || checker.isArrayType(type)
      ? checker.typeToString(type)
      : readMembers(type, readRequest, ({ flags }) => !(flags & SymbolFlags.Optional));
  const requests = readdirSync('src/features', { encoding: 'utf8', recursive: true })
    .filter((file) => /\/api\/\w+\.ts$/.test(file))
    .map((file) => `src/features/${file}`)
    .filter((file) => /\b(FindSent|findSentIn)\b/.test(readFileSync(file, 'utf8')))
    .flatMap((file) => [...checker.getSymbolOfSourceFile(file)!.getExports().values()])
    .filter(({ name }) => name.startsWith('find'))
    .sort((one, other) => (one.name < other.name ? -1 : 1))
    .map((call) => {
      const [signature] = checker.getSignaturesOfType(checker.getTypeOfSymbol(call), SignatureKind.Call);
      return [call.name, readRequest(checker.getParameterType(signature!, 0))];
    });
  api.close();
  return { slices: stateShape, requests: Object.fromEntries(requests) };
}

/** All that the app counts on, as "roomsReducers.rooms.title: string". */
function list({ slices: all, requests }: Shape): string[] {
  const name = (members: Members, path: string): string[] =>
    Object.entries(members).flatMap(([member, type]) =>
      typeof type === 'string' ? `${path}${member}: ${type}` : name(type, `${path}${member}.`),
    );
  return name({ ...all, intentionsReducers: { ...all.intentionsReducers, ...requests } }, '');
}

/** What of it phones may have stored otherwise. A list that is new begins empty. */
function findMisfits(now: Shape, before: Shape): string[] {
  const getList = (line: string) => /^\w+\.\w+/.exec(line)?.[0];
  const linesBefore = list(before);
  const listsBefore = linesBefore.map(getList);
  return list(now).filter((line) => !linesBefore.includes(line) && listsBefore.includes(getList(line)));
}

/** What was recorded last; nothing where a merge has left its marks in the file. */
function readRecord(text: string): Shape & { version: number } {
  try {
    return JSON.parse(text);
  } catch {
    return { version: STORED_VERSION, slices: {}, requests: {} };
  }
}

const recordedText = readFileSync(recordFile, 'utf8');
const recorded = readRecord(recordedText);
const shape = readShape();
const text = `${JSON.stringify({ version: STORED_VERSION, ...shape }, null, 2)}\n`;

const version = Math.max(STORED_VERSION, recorded.version + 1);
const dropped = changedSlices[version] ?? [];
const misfits = findMisfits(shape, recorded).filter((line) => !dropped.includes(line.split('.')[0]!));
if (misfits.length > 0) {
  const names = new Set([...dropped, ...misfits.map((line) => line.split('.')[0])]);
  console.log(`
Phones may have stored something else, or nothing, where the app now counts on this:

  ${misfits.join('\n  ')}

Let it be optional. Where it can't be, and a version of the app has been released without it, have phones drop what they
stored: in src/data/store/migrations.ts, STORED_VERSION becomes ${version}, and changedSlices has

  ${version}: [${[...names].map((name) => `'${name}'`).join(', ')}],

Then run "npm run stored-state" once more.
`);
}

if (!process.argv.includes('--check')) writeFileSync(recordFile, text);
else if (recordedText !== text) {
  console.error(`${recordFile} is out of date: run "npm run stored-state".`);
  process.exitCode = 1;
}

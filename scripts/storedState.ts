/**
 * Records which fields the app requires in the persisted state and in unconfirmed requests, because both survive
 * updates of the app. Prints what to do if installed apps may have stored something else. With `--check`, only reports
 * whether the record is up to date.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import {
  API,
  type Symbol as Member,
  SignatureKind,
  SymbolFlags,
  type Type,
  TypeFlags,
  TypeFormatFlags,
} from 'typescript/sync';
import { changedSlices, STORED_VERSION } from '../src/data/store/migrations';
import { slices } from '../src/data/store/rootReducer';

const storedShapeFile = 'src/data/store/storedState.json';
const rootReducerFile = 'src/data/store/rootReducer.ts';

/** A type as text. A union is the list of its members. */
type FieldType = string | string[];
/** Required fields with their types, possibly nested. */
interface RequiredFields {
  [name: string]: RequiredFields | FieldType;
}
interface StoredStateShape {
  /** For each stored field of a slice: the required fields of its records, or its type if it holds texts or numbers. */
  slices: Record<string, RequiredFields>;
  /** Required parameters of the functions that search for an earlier request. */
  requests: RequiredFields;
}

function readStoredStateShape(): StoredStateShape {
  const api = new API();
  const { checker } = api.createSnapshot({ openFiles: [rootReducerFile] }).getDefaultProjectForFile(rootReducerFile)!;

  const describeType = (type: Type): FieldType =>
    type.isUnionType()
      ? type.getTypes().flatMap(describeType).sort()
      : checker.typeToString(type, undefined, TypeFormatFlags.NoTruncation);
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
    // Don't list the properties of strings and numbers.
    if (record.flags & TypeFlags.Primitive) return describeType(field);
    return readMembers(record, describeType, ({ flags }) => !(flags & SymbolFlags.Optional));
  };
  const isStored = (slice: string, field: string) =>
    field in slices[slice as keyof typeof slices].getStoredState({ [field]: [] } as never);

  const state = checker
    .getSymbolOfSourceFile(rootReducerFile)!
    .getExports()
    .get('RootState' as never)!;
  const stateShape = readMembers(checker.getDeclaredTypeOfSymbol(state), (slice, sliceName) =>
    readMembers(slice, readRecord, (field) => isStored(sliceName, field.name)),
  );

  const readRequest = (type: Type): RequiredFields | FieldType =>
    type.flags & TypeFlags.Primitive || type.flags & TypeFlags.Union || checker.isArrayType(type)
      ? describeType(type)
      : readMembers(type, readRequest, ({ flags }) => !(flags & SymbolFlags.Optional));
  const requests = readdirSync('src/features', { encoding: 'utf8', recursive: true })
    .filter((file) => /\/api\/\w+\.ts$/.test(file))
    .map((file) => `src/features/${file}`)
    .filter((file) => /\b(CreatedRecordSearch|createListSearch)\b/.test(readFileSync(file, 'utf8')))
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

/** Returns the types of all required fields by path, such as `roomsReducers.rooms.title`. */
function listFieldTypes({ slices: all, requests }: StoredStateShape): Record<string, string[]> {
  const listTypes = (members: RequiredFields, path: string): [string, string[]][] =>
    Object.entries(members).flatMap(([member, type]) =>
      typeof type === 'string' || Array.isArray(type)
        ? [[`${path}${member}`, [type].flat()]]
        : listTypes(type, `${path}${member}.`),
    );
  const unconfirmedRequestsReducers = { ...all.unconfirmedRequestsReducers, ...requests };
  return Object.fromEntries(listTypes({ ...all, unconfirmedRequestsReducers }, ''));
}

/**
 * Returns what installed apps may have stored but the types no longer allow, one line per field and type. New lists
 * are fine, since they start empty, and so are new members of a union.
 */
function findOutdatedTypes(now: StoredStateShape, before: StoredStateShape): string[] {
  const getList = (path: string) => /^\w+\.\w+/.exec(path)?.[0];
  const typesBefore = listFieldTypes(before);
  const listsBefore = Object.keys(typesBefore).map(getList);
  return Object.entries(listFieldTypes(now))
    .filter(([path]) => listsBefore.includes(getList(path)))
    .flatMap(([path, types]) =>
      (typesBefore[path] ?? ['undefined']).filter((type) => !types.includes(type)).map((type) => `${path}: ${type}`),
    );
}

/** Parses the recorded state. Returns an empty one if the file contains merge conflicts. */
function parseRecordedShape(text: string): StoredStateShape & { version: number } {
  try {
    return JSON.parse(text);
  } catch {
    return { version: STORED_VERSION, slices: {}, requests: {} };
  }
}

const recordedJson = readFileSync(storedShapeFile, 'utf8');
const recorded = parseRecordedShape(recordedJson);
const shape = readStoredStateShape();
const text = `${JSON.stringify({ version: STORED_VERSION, ...shape }, null, 2)}\n`;

const version = Math.max(STORED_VERSION, recorded.version + 1);
const slicesToReset = changedSlices[version] ?? [];
const outdatedTypes = findOutdatedTypes(shape, recorded).filter((line) => !slicesToReset.includes(line.split('.')[0]!));
if (outdatedTypes.length > 0) {
  const names = new Set([...slicesToReset, ...outdatedTypes.map((line) => line.split('.')[0])]);
  console.log(`
Installed apps may have stored these values, which the types no longer allow:

  ${outdatedTypes.join('\n  ')}

Make new fields optional, and keep the types of old ones. If that is impossible, and a version that stores these values
was released, reset the stored slices: in src/data/store/migrations.ts, set STORED_VERSION to ${version}, and add to
changedSlices:

  ${version}: [${[...names].map((name) => `'${name}'`).join(', ')}],

Then run "npm run stored-state" again.
`);
}

if (!process.argv.includes('--check')) writeFileSync(storedShapeFile, text);
else if (recordedJson !== text) {
  console.error(`${storedShapeFile} is out of date: run "npm run stored-state".`);
  process.exitCode = 1;
}

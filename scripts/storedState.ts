/**
 * The state that a device stored outlives an update of the app, and with it the requests whose answers got lost. This
 * writes down what the app counts on finding in them, so that a review sees when that changes; with `--check` it only
 * tells whether the record holds. What a release has stored stays readable: from the first one on, a change that its
 * state does not fit takes a new version and an entry in `migrations.ts`.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { API, type Symbol as Member, SignatureKind, SymbolFlags, type Type, TypeFlags } from 'typescript/sync';
import { STORED_VERSION } from '../src/data/store/migrations';
import { slices } from '../src/data/store/rootReducer';

const recordFile = 'src/data/store/storedState.json';
const stateFile = 'src/data/store/rootReducer.ts';

/** Of the records in each stored field the members that are always there, with their types; of anything else its type. */
type SliceShape = Record<string, Record<string, string> | string>;
/** The same of the requests that the app looks for, by the calls that do so. */
interface Members {
  [name: string]: Members | string;
}

function readShape(): { slices: Record<string, SliceShape>; requests: Members } {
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

const text = `${JSON.stringify({ version: STORED_VERSION, ...readShape() }, null, 2)}\n`;
if (!process.argv.includes('--check')) writeFileSync(recordFile, text);
else if (!existsSync(recordFile) || readFileSync(recordFile, 'utf8') !== text) {
  console.error(`${recordFile} is out of date: run "npm run stored-state".`);
  process.exitCode = 1;
}

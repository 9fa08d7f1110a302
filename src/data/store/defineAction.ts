/** An action as every slice sees it. */
export interface StoreAction {
  type: string;
  [field: string]: unknown;
}

/** One definition of an action serves whoever dispatches it and the slices that handle it. */
export interface ActionDefinition<Fields extends object> {
  (...fields: object extends Fields ? [fields?: Fields] : [fields: Fields]): { type: string } & Fields;
  readonly type: string;
}

/** A local change; its fields stand at the top of the action. */
export function defineAction<Fields extends object = object>(type: string): ActionDefinition<Fields> {
  return Object.assign((fields?: Fields) => ({ type, ...fields }) as { type: string } & Fields, { type });
}

type MetaField<Meta> = [Meta] extends [undefined] ? object : { meta: Meta };

/** The success of a call whose answer the store takes: the server's JSON, and what it was asked for. */
export interface AnswerDefinition<Payload, Meta> extends ActionDefinition<{ payload: Payload } & MetaField<Meta>> {
  /** Carries the types only. */
  readonly answers?: [Payload, Meta];
}

export function defineAnswer<Payload, Meta = undefined>(type: string): AnswerDefinition<Payload, Meta> {
  return defineAction(type);
}

/** The success of a call whose answer says nothing more. */
export interface DoneDefinition<Meta> extends ActionDefinition<MetaField<Meta>> {
  readonly answers?: [undefined, Meta];
}

export function defineDone<Meta = undefined>(type: string): DoneDefinition<Meta> {
  return defineAction(type);
}

const countedTypes = new Set<string>();

/** Marks a change that adds to a number, or takes from it: unlike all others it may not be heard twice. */
export function counted<Definition extends { readonly type: string }>(definition: Definition): Definition {
  countedTypes.add(definition.type);
  return definition;
}

export const isCounted = ({ type }: StoreAction) => countedTypes.has(type);

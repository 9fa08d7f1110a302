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
export interface ResponseActionDefinition<Payload, Meta>
  extends ActionDefinition<{ payload: Payload } & MetaField<Meta>> {
  /** Carries the types only. */
  readonly answers?: [Payload, Meta];
}

export function defineResponseAction<Payload, Meta = undefined>(type: string): ResponseActionDefinition<Payload, Meta> {
  return defineAction(type);
}

/** The success of a call whose answer says nothing more. */
export interface VoidActionDefinition<Meta> extends ActionDefinition<MetaField<Meta>> {
  readonly answers?: [undefined, Meta];
}

export function defineVoidAction<Meta = undefined>(type: string): VoidActionDefinition<Meta> {
  return defineAction(type);
}

const countingTypes = new Set<string>();

/** Marks a change that adds to a number, or takes from it: unlike all others it may not be heard twice. */
export function markAsCounting<Definition extends { readonly type: string }>(definition: Definition): Definition {
  countingTypes.add(definition.type);
  return definition;
}

export const isCountingAction = ({ type }: StoreAction) => countingTypes.has(type);

/** An action as slices receive it. */
export interface StoreAction {
  type: string;
  [field: string]: unknown;
}

/** Creates an action. Slices use the same definition to handle it. */
export interface ActionDefinition<Fields extends object> {
  (...fields: object extends Fields ? [fields?: Fields] : [fields: Fields]): { type: string } & Fields;
  readonly type: string;
}

/** Defines an action that isn't the response to a request. Its fields are at the top level. */
export function defineAction<Fields extends object = object>(type: string): ActionDefinition<Fields> {
  return Object.assign((fields?: Fields) => ({ type, ...fields }) as { type: string } & Fields, { type });
}

type MetaField<Meta> = [Meta] extends [undefined] ? object : { meta: Meta };

/** Action for a successful request. `payload` is the response, and `meta` contains parameters of the request. */
export interface ResponseActionDefinition<Payload, Meta>
  extends ActionDefinition<{ payload: Payload } & MetaField<Meta>> {
  /** Only for types. */
  readonly responses?: [Payload, Meta];
}

export function defineResponseAction<Payload, Meta = undefined>(type: string): ResponseActionDefinition<Payload, Meta> {
  return defineAction(type);
}

/** Action for a successful request whose response body isn't needed. */
export interface VoidActionDefinition<Meta> extends ActionDefinition<MetaField<Meta>> {
  readonly responses?: [undefined, Meta];
}

export function defineVoidAction<Meta = undefined>(type: string): VoidActionDefinition<Meta> {
  return defineAction(type);
}

const nonIdempotentTypes = new Set<string>();

/** Marks an action that increases or decreases a counter. Unlike all others, it must not be applied twice. */
export function markAsNonIdempotent<Definition extends { readonly type: string }>(definition: Definition): Definition {
  nonIdempotentTypes.add(definition.type);
  return definition;
}

export const isNonIdempotentAction = ({ type }: StoreAction) => nonIdempotentTypes.has(type);

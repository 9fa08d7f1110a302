/** An action as every slice sees it. */
export interface StoreAction {
  type: string;
  [field: string]: unknown;
}

export type ActionOf<Definition> =
  Definition extends ActionDefinition<infer Fields> ? { type: string } & Fields : never;

/** One definition of an action serves the call that dispatches it and the slices that handle it. */
export interface ActionDefinition<Fields extends object> {
  (...fields: object extends Fields ? [fields?: Fields] : [fields: Fields]): { type: string } & Fields;
  readonly type: string;
}

/** A local change; its fields stand at the top of the action. */
export function defineAction<Fields extends object = object>(type: string): ActionDefinition<Fields> {
  return Object.assign((fields?: Fields) => ({ type, ...fields }) as { type: string } & Fields, { type });
}

/** The success of a call whose answer the store takes: the server's JSON, and what was asked for. */
export interface AnswerAction<Payload, Meta> extends ActionDefinition<AnswerFields<Payload, Meta>> {
  readonly readsAnswer: true;
}

export type AnswerFields<Payload, Meta> = [Meta] extends [undefined]
  ? { payload: Payload }
  : { payload: Payload; meta: Meta };

export function defineAnswer<Payload, Meta = undefined>(type: string): AnswerAction<Payload, Meta> {
  return Object.assign(defineAction<AnswerFields<Payload, Meta>>(type), { readsAnswer: true as const });
}

/** The success of a call whose answer says nothing more; it is not read. */
export type DoneAction<Meta> = ActionDefinition<[Meta] extends [undefined] ? object : { meta: Meta }> & {
  readonly readsAnswer: false;
};

export function defineDone<Meta = undefined>(type: string): DoneAction<Meta> {
  return Object.assign(defineAction<[Meta] extends [undefined] ? object : { meta: Meta }>(type), {
    readsAnswer: false as const,
  });
}

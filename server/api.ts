import type { FastifyInstance, FastifyRequest, HTTPMethods } from 'fastify';
import type { Account, Data, Session } from './data/data';
import { Refusal } from './refusal';

type PathParameters<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & PathParameters<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : unknown;

/** A request as an area sees it. */
export interface OpenCall<Path extends string = string> {
  data: Data;
  parameters: PathParameters<Path>;
  query: Record<string, string | undefined>;
  body: Record<string, unknown>;
  session?: Session;
  viewer?: Account;
}

/** The request of somebody who is signed in. */
export interface Call<Path extends string = string> extends OpenCall<Path> {
  session: Session;
  viewer: Account;
}

type AddOpen = <Path extends string>(path: Path, answer: (call: OpenCall<Path>) => unknown) => void;
type Add = <Path extends string>(path: Path, answer: (call: Call<Path>) => unknown) => void;
type Methods<AddRoute> = Record<'get' | 'post' | 'put' | 'patch' | 'delete', AddRoute>;

/** Where an area adds its calls. They are for people who are signed in; those under `open` are for everybody. */
export type Api = Methods<Add> & { open: Methods<AddOpen> };

export type Area = (api: Api) => void;

export const sessionCookie = 'session';

export function createApi(server: FastifyInstance, data: Data): Api {
  const addOpen =
    (method: HTTPMethods): AddOpen =>
    (url, answer) => {
      server.route({ method, url, handler: async (request) => (await answer(readCall(request, data))) ?? {} });
    };
  const add =
    (method: HTTPMethods): Add =>
    (path, answer) =>
      addOpen(method)(path, ({ session, viewer, ...call }) => {
        if (!session || !viewer) throw new Refusal('EXCEPTION_UNAUTHORIZED', 'Sign in first.', 401);
        return answer({ ...call, session, viewer });
      });
  return { ...withMethods(add), open: withMethods(addOpen) };
}

function withMethods<AddRoute>(add: (method: HTTPMethods) => AddRoute): Methods<AddRoute> {
  return { get: add('GET'), post: add('POST'), put: add('PUT'), patch: add('PATCH'), delete: add('DELETE') };
}

function readCall<Path extends string>(request: FastifyRequest, data: Data): OpenCall<Path> {
  const session = data.sessions.find(({ id }) => id === request.cookies[sessionCookie]);
  return {
    data,
    parameters: request.params as PathParameters<Path>,
    query: request.query as OpenCall['query'],
    body: (request.body ?? {}) as OpenCall['body'],
    session,
    viewer: data.accounts.find(({ userRef }) => userRef === session?.userRef),
  };
}

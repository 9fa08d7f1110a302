import type { FastifyInstance, FastifyReply, FastifyRequest, HTTPMethods } from 'fastify';
import { EXCEPTION_UNAUTHORIZED } from '@/data/api/exceptions';
import type { Account } from './areas/users/data';
import type { Data, Session } from './data/data';
import { DownloadedFile } from './downloadedFile';
import { assertWithinLimits } from './fields';
import { createIdempotencyCache } from './idempotency';
import { trackIgnoredFields } from './ignoredFields';
import { isResponseObsolete } from './obsoleteResponses';
import { parseObject } from './records';
import { RequestError } from './requestError';
import { type AddSocket, createSockets } from './sockets';

type PathParameters<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Record<Name, string> & PathParameters<Rest>
  : Path extends `${string}:${infer Name}`
    ? Record<Name, string>
    : unknown;

/** A request as the route handlers get it. */
export interface PublicCall<Parameters = unknown> {
  data: Data;
  parameters: Parameters;
  query: Record<string, string | undefined>;
  body: Record<string, unknown>;
  session?: Session;
  viewer?: Account;
  setSessionCookie: (id: string | undefined) => void;
  /**
   * Whether the request loads an image, a video or a page. Any link or image in a post can trigger that (CSRF), whereas
   * the app's own requests ask for data.
   */
  isPageOrMediaRequest: boolean;
}

/** A request of a signed-in user. */
export interface Call<Parameters = unknown> extends PublicCall<Parameters> {
  session: Session;
  viewer: Account;
}

type AddPublicRoute = <Path extends string>(
  path: Path,
  handler: (call: PublicCall<PathParameters<Path>>) => unknown,
) => void;
type AddRoute = <Path extends string>(path: Path, handler: (call: Call<PathParameters<Path>>) => unknown) => void;
type RoutesByMethod<AddRoute> = Record<'get' | 'post' | 'put' | 'patch' | 'delete', AddRoute>;

/**
 * Applies changes that are due by now, such as the expiry of pending payments. Runs before requests are handled, at
 * most once a second.
 */
export type ScheduledUpdate = (data: Data) => void;

/**
 * Registers an area's endpoints and WebSockets. They require a signed-in user, except for the endpoints under `open`.
 */
export type Api = RoutesByMethod<AddRoute> & {
  open: RoutesByMethod<AddPublicRoute>;
  socket: AddSocket;
  scheduleUpdate: (work: ScheduledUpdate) => void;
};

export type AddAreaRoutes = (api: Api) => void;

const SESSION_COOKIE = 'session';
const DAY_SECONDS = 24 * 60 * 60;

interface Options {
  data: Data;
  scheduledUpdates: ScheduledUpdate[];
  /** Removes undocumented fields from outgoing WebSocket messages. By default, messages are sent unchanged. */
  reduceMessage?: (message: object) => object;
  /** Throws if an endpoint ignores a field of the request, because users would lose their input. */
  throwsOnIgnoredFields?: boolean;
}

export function createApi(server: FastifyInstance, options: Options): Api {
  const { data, scheduledUpdates, reduceMessage, throwsOnIgnoredFields } = options;
  const handleOnce = createIdempotencyCache((response) => isResponseObsolete(data, response));
  const addOpen =
    (method: HTTPMethods): AddPublicRoute =>
    (url, handler) => {
      server.route({
        method,
        url,
        handler: async (request, reply) => {
          const call = createCall<never>(request, reply, data);
          const response = await handleOnce(request, call.viewer?.userRef, () =>
            throwsOnIgnoredFields ? handleAndCheckFields(call, handler) : handler(call),
          );
          return response instanceof DownloadedFile
            ? reply.type(response.type).send(response.content)
            : (response ?? {});
        },
      });
    };
  const add =
    (method: HTTPMethods): AddRoute =>
    (path, handler) =>
      addOpen(method)(path, ({ session, viewer, ...call }) => {
        if (!session || !viewer) throw new RequestError(EXCEPTION_UNAUTHORIZED, 'Sign in first.', 401);
        return handler({ ...call, session, viewer });
      });
  return {
    ...createRoutesByMethod(add),
    open: createRoutesByMethod(addOpen),
    socket: createSockets(server, data, reduceMessage),
    scheduleUpdate: (work) => scheduledUpdates.push(work),
  };
}

/** Calls the route handler. Throws if it has ignored a field of the request. */
async function handleAndCheckFields<C extends PublicCall>(call: C, handler: (call: C) => unknown) {
  const { body, list } = trackIgnoredFields(call.body);
  const response = await handler({ ...call, body });
  const lost = list(response);
  if (lost.length > 0) throw new Error(`The server ignores these fields of the request: ${lost.join(', ')}`);
  return response;
}

function createRoutesByMethod<AddRoute>(add: (method: HTTPMethods) => AddRoute): RoutesByMethod<AddRoute> {
  return { get: add('GET'), post: add('POST'), put: add('PUT'), patch: add('PATCH'), delete: add('DELETE') };
}

function createCall<Parameters>(request: FastifyRequest, reply: FastifyReply, data: Data): PublicCall<Parameters> {
  const { headers } = request;
  assertWithinLimits(request.body);
  const session = data.sessions.find(({ id }) => id === request.cookies[SESSION_COOKIE]);
  return {
    data,
    parameters: request.params as Parameters,
    query: request.query as PublicCall['query'],
    body: parseObject(request.body),
    session,
    viewer: data.accounts.find(({ userRef }) => userRef === session?.userRef),
    setSessionCookie: (id) => setSessionCookie(reply, id),
    // Phones request images without `Sec-Fetch-Dest`, and browsers request videos with a general `Accept`, so check
    // both.
    isPageOrMediaRequest: /image|html/.test(headers.accept ?? '') || (headers['sec-fetch-dest'] ?? 'empty') !== 'empty',
  };
}

export function setSessionCookie(reply: FastifyReply, id: string | undefined) {
  const options = { path: '/', httpOnly: true, sameSite: 'lax' } as const;
  if (id) reply.setCookie(SESSION_COOKIE, id, { ...options, maxAge: 90 * DAY_SECONDS });
  else reply.clearCookie(SESSION_COOKIE, options);
}

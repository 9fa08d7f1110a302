import cookie from '@fastify/cookie';
import cors from '@fastify/cors';
import createFastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import { createApi, type ScheduledUpdate } from './api';
import { correctInvoices } from './areas/invoices/corrections';
import * as areas from './areas/routes';
import type { Data } from './data/data';
import { createSampleData } from './data/sampleData';
import { limitToDocumentedApi, PAYMENT_DELAY, removeUndocumentedMessageFields } from './documentedApi';
import { addLatency } from './latency';
import { expirePendingPayments } from './money/gatewayPayments';
import { getOrigin, originPlaceholder, replaceOriginPlaceholder } from './originPlaceholder';
import { addAuthorizationPages } from './pages/authorization';
import { addBrowserApp } from './pages/browserApp';
import { addFloorPlanApi } from './pages/floorPlans';
import { addPaymentPages } from './pages/payment';
import { addPaymentSetupPages } from './pages/paymentSetup';
import { addFileStorage } from './pages/storage';
import { addWebsitePages } from './pages/website';
import { addWelcomePages } from './pages/welcome';
import { RequestError } from './requestError';

interface Options {
  /** 0 uses any free port. */
  port: number;
  /**
   * Use `0.0.0.0` to accept connections from other devices in the network. Anybody there can sign in as an
   * administrator.
   */
  host?: string;
  data?: Data;
  /** URL of the app if another server serves it, as in development. */
  appAddress?: string;
  /**
   * Folders with the current and the previous build of the browser app. Open pages still load files of the previous
   * one.
   */
  appFolders?: string[];
  /** Limits the server to the documented API: see `documentedApi.ts`. */
  isPlain?: boolean;
  /** Simulates a slow mobile connection. */
  isSlow?: boolean;
  /** For tests: throws if an endpoint ignores a field of the request, because users would lose their input. */
  throwsOnIgnoredFields?: boolean;
}

/** Starts a server with its own data. A process can run several. */
export async function startServer({
  port,
  host = 'localhost',
  data = createSampleData(),
  appAddress = '',
  appFolders = ['dist/web', 'dist/web-before'],
  isPlain = false,
  isSlow,
  throwsOnIgnoredFields,
}: Options) {
  const server = createFastify({
    forceCloseConnections: true,
    routerOptions: { querystringParser: (text) => Object.fromEntries(new URLSearchParams(text)) },
  });

  await server.register(cookie);
  await enableCors(server);
  server.addHook('onSend', async (request, reply, payload) => {
    // The app gets the server's time from this header.
    reply.header('Date', new Date().toUTCString());
    return typeof payload === 'string' ? replaceOriginPlaceholder(payload, getOrigin(request)) : payload;
  });

  // Correct invoices before each response, so that a user who has cancelled something sees the corrected invoice.
  server.addHook('onSend', async () => correctInvoices(data));

  if (isSlow) addLatency(server);

  data.isProratedBySecond = isPlain;
  const scheduledUpdates: ScheduledUpdate[] = [expirePendingPayments];
  let lastSecond = 0;
  server.addHook('onRequest', async () => {
    const second = Math.floor(Date.now() / 1000);
    if (second === lastSecond) return;
    lastSecond = second;
    for (const update of scheduledUpdates) update(data);
  });

  await server.register(
    async (scope) => {
      sendErrorsAsJson(scope);
      if (isPlain) limitToDocumentedApi(scope);
      const api = createApi(scope, {
        data,
        scheduledUpdates,
        throwsOnIgnoredFields,
        ...(isPlain && { reduceMessage: removeUndocumentedMessageFields }),
      });
      for (const addArea of Object.values(areas)) addArea(api);
    },
    { prefix: '/api' },
  );
  await addFileStorage(server, data);
  addWelcomePages(server, data, appAddress);
  addWebsitePages(server, data);
  addFloorPlanApi(server, data);
  addPaymentPages(server, data, isPlain ? PAYMENT_DELAY : 0);
  addAuthorizationPages(server, data);
  addPaymentSetupPages(server, data);
  await addBrowserApp(server, appFolders);

  await server.listen({ port, host });
  const { port: usedPort } = server.addresses()[0] as { port: number };
  return { address: `http://localhost:${usedPort}`, data, close: () => server.close() };
}

/** In development, the app is served from another port of the same host. */
async function enableCors(server: FastifyInstance) {
  await server.register(cors, {
    delegator: (request, done) => {
      const origin = request.headers.origin;
      const isOwnHost = origin !== undefined && URL.canParse(origin) && new URL(origin).hostname === request.hostname;
      done(null, {
        origin: isOwnHost,
        credentials: true,
        methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
        exposedHeaders: ['Date'],
      });
    },
  });
}

function sendErrorsAsJson(scope: FastifyInstance) {
  const parseJson = scope.getDefaultJsonParser('error', 'error');
  // The app sends `Content-Type: application/json` even without a body, which Fastify's default parser rejects.
  scope.removeContentTypeParser('application/json');
  scope.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, body, done) =>
    // Texts may contain image URLs from earlier responses: store these with the placeholder again.
    body ? parseJson(request, body.replaceAll(getOrigin(request), originPlaceholder), done) : done(null, undefined),
  );

  scope.setErrorHandler((error: FastifyError | RequestError, _request, reply) => {
    if (error instanceof RequestError)
      return reply.code(error.status).send({ ...error.details, message: error.message, type: error.type });
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ message: error.message, type: EXCEPTION_INTERNAL_ERROR });
  });
  scope.all('/*', (request, reply) =>
    reply.code(404).send({ message: `There is no ${request.method} ${request.url}.`, type: EXCEPTION_INTERNAL_ERROR }),
  );
}

import cookie from '@fastify/cookie';
import cors from '@fastify/cors';
import createFastify, { type FastifyError } from 'fastify';
import { createApi } from './api';
import { areas } from './areas';
import type { Data } from './data/data';
import { createSampleData } from './data/sampleData';
import { ownOrigin } from './ownOrigin';
import { Refusal } from './refusal';

interface Options {
  /** 0 takes any free port. */
  port: number;
  data?: Data;
}

/** Starts a server with data of its own; several can run side by side. */
export async function startServer({ port, data = createSampleData() }: Options) {
  const server = createFastify();

  await server.register(cookie);
  // In development the app is served from another port of the same machine.
  await server.register(cors, {
    delegator: (request, done) => {
      const origin = request.headers.origin;
      const isOwnHost = origin !== undefined && URL.canParse(origin) && new URL(origin).hostname === request.hostname;
      done(null, { origin: isOwnHost, credentials: true, methods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'] });
    },
  });

  server.addHook('onSend', async (request, _reply, payload) =>
    typeof payload === 'string' ? payload.replaceAll(ownOrigin, `${request.protocol}://${request.host}`) : payload,
  );

  server.setErrorHandler((error: FastifyError | Refusal, _request, reply) => {
    if (error instanceof Refusal)
      return reply.code(error.status).send({ ...error.details, message: error.message, type: error.type });
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    return reply.code(status).send({ message: error.message, type: 'EXCEPTION_INTERNAL_ERROR' });
  });

  await server.register(
    async (scope) => {
      const api = createApi(scope, data);
      for (const addArea of areas) addArea(api);
    },
    { prefix: '/api' },
  );

  await server.listen({ port, host: '0.0.0.0' });
  const { port: usedPort } = server.addresses()[0] as { port: number };

  return { address: `http://localhost:${usedPort}`, data, close: () => server.close() };
}

import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { html, writePage } from './html';

const folder = resolve(__dirname, '../../dist/web');

/** The built app, at every path that nothing else answers. */
export async function addBrowserApp(server: FastifyInstance) {
  if (existsSync(folder)) {
    await server.register(fastifyStatic, { root: folder });
    server.setNotFoundHandler((_request, reply) => reply.sendFile('index.html'));
  } else {
    server.setNotFoundHandler((_request, reply) =>
      reply
        .code(404)
        .type('text/html')
        .send(writePage('Not here', html`<p>The browser app is not built yet. "npm start" builds it.</p>`)),
    );
  }
}

import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { html, renderPage } from './html';

/** Serves the built app at all paths without a route of their own. */
export async function addBrowserApp(server: FastifyInstance, appFolders: string[]) {
  const root = appFolders.map((folder) => resolve(__dirname, '../..', folder));
  const isBuilt = root.some((folder) => existsSync(folder));
  if (isBuilt) await server.register(fastifyStatic, { root, preCompressed: true });

  server.setNotFoundHandler(({ headers }, reply) => {
    // Requests for images and scripts must fail instead of getting the app's HTML page.
    if (!headers.accept?.includes('text/html')) return reply.code(404).send();
    if (isBuilt) return reply.sendFile('index.html');
    return reply
      .code(404)
      .type('text/html')
      .send(renderPage('Not here', html`<p>The browser app is not built yet. "npm start" builds it.</p>`));
  });
}

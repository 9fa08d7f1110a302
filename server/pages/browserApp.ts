import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';
import { html, renderPage } from './html';

/** The built app, at every path that nothing else answers. */
export async function addBrowserApp(server: FastifyInstance, appFolders: string[]) {
  const root = appFolders.map((folder) => resolve(__dirname, '../..', folder));
  const isBuilt = root.some((folder) => existsSync(folder));
  if (isBuilt) await server.register(fastifyStatic, { root, preCompressed: true });

  server.setNotFoundHandler(({ headers }, reply) => {
    // Whoever asks for a picture or a script must not take a page for it.
    if (!headers.accept?.includes('text/html')) return reply.code(404).send();
    if (isBuilt) return reply.sendFile('index.html');
    return reply
      .code(404)
      .type('text/html')
      .send(renderPage('Not here', html`<p>The browser app is not built yet. "npm start" builds it.</p>`));
  });
}

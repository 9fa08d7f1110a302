import type { FastifyInstance } from 'fastify';
import type { Data } from '../data/data';
import { redeemToken } from '../secrets';
import { html, renderPage } from './html';

/** Mock pages of the operator's website that the app links to. */
export function addWebsitePages(server: FastifyInstance, data: Data) {
  const add = (path: string, title: string, content: string) =>
    server.get<{ Querystring: { token?: string } }>(path, (request, reply) => {
      const userRef = redeemToken(data, 'website', request.query.token);
      const viewer = data.accounts.find((account) => account.userRef === userRef);
      return reply.type('text/html').send(
        renderPage(
          title,
          html`
            ${content
              .trim()
              .split(/\n\s*\n/)
              .map((paragraph) => html`<p>${paragraph}</p>`)}
            ${viewer && html`<p><small>Signed in as ${viewer.email}</small></p>`}`,
        ),
      );
    });

  add('/privacy', 'Privacy Policy', data.network.privacy ?? '');
  add('/terms', 'Terms of Use', data.network.terms ?? '');
  add('/release-notes', 'Release Notes', 'Open doors from the app, and see at a glance what comes up next.');
  add('/integrations', 'Integrations', 'Here, you would find more services to connect to your location.');
  add('/networks/:networkId', 'Network Settings', `Here the owner of ${data.network.title} sets up the network.`);
  add('/networks/:networkId/mobile-apps', 'Mobile Apps', 'Here, the owner can order apps under their own brand.');
}

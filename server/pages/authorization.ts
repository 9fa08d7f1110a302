import type { FastifyInstance } from 'fastify';
import { getIntegrationService, INTEGRATION_SERVICES } from '@/data/records/integrationServices';
import type { Data } from '../data/data';
import { createToken } from '../secrets';
import { html, renderPage } from './html';
import { isOwnUrl } from './isOwnUrl';

type Query = Record<'redirect_url' | 'answer', string | undefined>;

/** Mock OAuth pages of the integrations, where administrators give the app access to an account. */
export function addAuthorizationPages(server: FastifyInstance, data: Data) {
  for (const service of INTEGRATION_SERVICES) {
    const { connectModal, label, apiName } = getIntegrationService(service);
    if (connectModal) continue;
    const path = `/api/integrations/${apiName}/v1.0/oauth2`;

    server.get<{ Querystring: Query }>(`${path}/authorize`, (request, reply) => {
      const { redirect_url: redirectUrl = '' } = request.query;
      if (!isOwnUrl(request, redirectUrl)) return reply.callNotFound();
      const writeLink = (answer: string, text: string) => {
        const query = new URLSearchParams({ redirect_url: redirectUrl, answer }).toString();
        return html`<p><a class="button ${answer}" href="${path}/callback?${query}">${text}</a></p>`;
      };
      return reply.type('text/html').send(
        renderPage(
          label,
          html`
            <p>${data.network.title} wants to access your account.</p>
            <p><small>This is a demo, so no account or password is needed.</small></p>
            ${writeLink('success', 'Allow')}
            ${service === 'GOOGLE' && writeLink('part', 'Allow Without Calendar Access')}
            ${writeLink('refuse', "Don't Allow")}`,
        ),
      );
    });

    server.get<{ Querystring: Query }>(`${path}/callback`, (request, reply) => {
      const { redirect_url: redirectUrl = '', answer = '' } = request.query;
      if (!isOwnUrl(request, redirectUrl)) return reply.callNotFound();
      const isAllowed = answer === 'success' || answer === 'part';
      const result = isAllowed
        ? `credentials=${createToken(data, 'service', `${service} ${answer}`)}`
        : 'error=access_denied';
      return reply.redirect(`${redirectUrl}?${result}`);
    });
  }
}

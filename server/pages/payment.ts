import type { FastifyInstance, FastifyRequest } from 'fastify';
import { readBuildSettings } from '../../settings';
import type { Data } from '../data/data';
import { html, writePage } from './html';

type Query = Record<'paymentsRequestId' | 'locale' | 'redirectUrl', string | undefined>;

const outcomes = {
  success: 'Pay',
  pending: 'Pay by bank transfer',
  failure: 'Let the payment fail',
};

/** Stands in for the pages of the payment providers: it takes no money, and ends as the payer likes. */
export function addPaymentPages(server: FastifyInstance, data: Data) {
  server.get<{ Querystring: Query; Params: { provider: string } }>('/payments/:provider', (request, reply) => {
    const { paymentsRequestId = '', locale, redirectUrl = '' } = request.query;
    const payment = data.gatewayPayments.get(paymentsRequestId);
    reply.type('text/html');
    if (!payment || !isOwnAddress(request, redirectUrl))
      return reply.code(404).send(writePage('Payment', html`<p>There is nothing to pay here.</p>`));

    const price = payment.amount.toLocaleString(locale, { style: 'currency', currency: payment.currencyCode });
    const links = Object.entries(outcomes).map(([outcome, label]) => {
      const query = new URLSearchParams({ paymentsRequestId, redirectUrl });
      return html`<p><a class="button ${outcome}" href="/payments/${request.params.provider}/${outcome}?${query.toString()}">${label}</a></p>`;
    });
    return reply.send(
      writePage(
        `Pay ${price}`,
        html`<p>${payment.title}</p>
          <p><small>This page takes no money. Choose how the payment ends.</small></p>
          ${links}`,
      ),
    );
  });

  server.get<{ Querystring: Query; Params: { outcome: string } }>('/payments/:provider/:outcome', (request, reply) => {
    const { paymentsRequestId = '', redirectUrl = '' } = request.query;
    const { outcome } = request.params;
    const payment = data.gatewayPayments.get(paymentsRequestId);
    if (!payment || !isOwnAddress(request, redirectUrl) || !(outcome in outcomes)) return reply.callNotFound();

    data.gatewayPayments.delete(paymentsRequestId);
    if (outcome === 'failure') payment.onFailed();
    else payment.onPaid();
    const result = new URLSearchParams({ status: outcome });
    if (outcome === 'failure') result.set('errorMessage', 'The bank has refused the payment.');
    return reply.redirect(`${redirectUrl}?${result}`);
  });
}

/** Payers go back to the app, and nowhere else. */
function isOwnAddress(request: FastifyRequest, address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  if (protocol === `${readBuildSettings(process.env).urlScheme}:`) return true;
  return protocol.startsWith('http') && hostname === request.hostname;
}

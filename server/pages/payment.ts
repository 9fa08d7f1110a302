import type { FastifyInstance } from 'fastify';
import { chooseLocale } from '@/i18n/locales';
import type { Data } from '../data/data';
import { findGatewayAccount } from '../money/gateways';
import { handlePaymentOutcome } from '../money/refunds';
import { html, renderPage } from './html';
import { isOwnUrl } from './isOwnUrl';

type Query = Record<'paymentsRequestId' | 'locale' | 'redirectUrl', string | undefined>;

const paymentOutcomes = {
  success: { label: 'Pay', status: 'APPROVED' },
  pending: { label: 'Pay by Bank Transfer', status: 'PROCESSING' },
  failure: { label: 'Make the Payment Fail', status: 'FAILED' },
} as const;

type Outcome = keyof typeof paymentOutcomes;

const isOutcome = (outcome: string): outcome is Outcome => Object.hasOwn(paymentOutcomes, outcome);

/** Payments can't be completed once the location has disconnected the gateway. */
function findPendingPayment(data: Data, paymentsRequestId: string) {
  const payment = data.gatewayPayments.get(paymentsRequestId);
  const isOpen =
    payment?.transaction.money?.status === 'PENDING' &&
    findGatewayAccount(data, payment.owner.organizationRef, payment.paymentType);
  return isOpen ? payment : undefined;
}

/**
 * Mock pages of the payment providers: they take no money, and the payer chooses the outcome. It is confirmed to the
 * server before the payer is redirected back, or `delay` milliseconds afterwards.
 */
export function addPaymentPages(server: FastifyInstance, data: Data, delay: number) {
  /** Outcomes by payment request. The server may still be waiting for the confirmation. */
  const reported = new Map<string, Outcome>();
  const findOpen = (requestId: string) => (reported.has(requestId) ? undefined : findPendingPayment(data, requestId));

  server.get<{ Querystring: Query; Params: { provider: string } }>('/payments/:provider', (request, reply) => {
    const { paymentsRequestId = '', locale = '', redirectUrl = '' } = request.query;
    const payment = findOpen(paymentsRequestId);
    const { money } = payment?.transaction ?? {};
    reply.type('text/html');
    if (!payment || !money || !isOwnUrl(request, redirectUrl))
      return reply.code(404).send(renderPage('Payment', html`<p>There is nothing to pay here.</p>`));

    const price = money.amount.toLocaleString(chooseLocale([locale]), {
      style: 'currency',
      currency: money.currencyCode,
    });
    const query = new URLSearchParams({ paymentsRequestId, redirectUrl }).toString();
    const links = Object.entries(paymentOutcomes).map(
      ([outcome, { label }]) =>
        html`<p><a class="button ${outcome}" href="/payments/${request.params.provider}/${outcome}?${query}">${label}</a></p>`,
    );
    return reply.send(
      renderPage(
        `Pay ${price}`,
        html`<p>${payment.title}</p>
          <p><small>This is a demo, so no money is charged. Choose the outcome of the payment.</small></p>
          ${links}`,
      ),
    );
  });

  server.get<{ Querystring: Query; Params: { outcome: string } }>('/payments/:provider/:outcome', (request, reply) => {
    const { paymentsRequestId = '', redirectUrl = '' } = request.query;
    const { outcome } = request.params;
    if (!isOwnUrl(request, redirectUrl) || !isOutcome(outcome)) return reply.callNotFound();

    const leave = (result: Record<string, string>) => reply.redirect(`${redirectUrl}?${new URLSearchParams(result)}`);
    if (findOpen(paymentsRequestId)) {
      reported.set(paymentsRequestId, outcome);
      const confirm = () => handlePaymentOutcome(data, paymentsRequestId, paymentOutcomes[outcome].status);
      if (delay) setTimeout(confirm, delay);
      else confirm();
    }
    // A payer who has the page open twice gets the outcome of the first attempt.
    const status = reported.get(paymentsRequestId);
    if (!status) return leave({ status: 'failure', errorMessage: 'This can no longer be paid.' });
    return leave({
      status,
      ...(status === 'failure' && { errorMessage: 'The payment was declined. Try a different payment method.' }),
    });
  });
}

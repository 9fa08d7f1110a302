import type { FastifyInstance } from 'fastify';
import { gatewaysWithSavedMethods } from '@/data/records/gateways';
import type { Data } from '../data/data';
import { removeWhere } from '../records';
import { createId } from '../secrets';
import { html, renderPage } from './html';
import { isOwnUrl } from './isOwnUrl';

type Query = Record<'paymentMethodSetupId' | 'redirectUrl', string | undefined>;
type Setup = Data['paymentMethodSetups'][number];

const setupOutcomes: Record<string, { label: string; end: (data: Data, setup: Setup) => void }> = {
  success: { label: 'Add Payment Method', end: storePaymentMethodOfSetup },
  pending: {
    label: 'Add After Verification',
    end: (data, setup) =>
      Object.assign(setup, {
        label: `SEPA Direct Debit •••• ${createLastCardDigits(data)}`,
        isActionRequired: true,
      }),
  },
  failure: { label: 'Decline Payment Method', end: () => undefined },
};

/** Mock pages of the payment providers, where payers save cards and bank accounts for later payments. */
export function addPaymentSetupPages(server: FastifyInstance, data: Data) {
  const findSetup = (id: string | undefined) => data.paymentMethodSetups.find((setup) => setup.id === id);

  for (const { page, setupPage } of gatewaysWithSavedMethods)
    server.get<{ Querystring: Query }>(`/payments/${page}/${setupPage}`, (request, reply) => {
      const { paymentMethodSetupId = '', redirectUrl = '' } = request.query;
      reply.type('text/html');
      if (!findSetup(paymentMethodSetupId) || !isOwnUrl(request, redirectUrl))
        return reply.code(404).send(renderPage('Payment Method', html`<p>There is nothing to set up here.</p>`));
      const query = new URLSearchParams({ paymentMethodSetupId, redirectUrl }).toString();
      return reply.send(
        renderPage(
          'Add a Payment Method',
          html`<p><small>This is a demo, so no card is needed. Choose the outcome.</small></p>
            ${Object.entries(setupOutcomes).map(
              ([outcome, { label }]) =>
                html`<p><a class="button ${outcome}" href="/payment_setups/${outcome}?${query}">${label}</a></p>`,
            )}`,
        ),
      );
    });

  server.get<{ Querystring: Query; Params: { outcome: string } }>('/payment_setups/:outcome', (request, reply) => {
    const { paymentMethodSetupId, redirectUrl = '' } = request.query;
    const { outcome: status } = request.params;
    const setup = findSetup(paymentMethodSetupId);
    if (!setup || !isOwnUrl(request, redirectUrl) || !Object.hasOwn(setupOutcomes, status)) return reply.callNotFound();
    setupOutcomes[status]?.end(data, setup);
    return reply.redirect(`${redirectUrl}?${new URLSearchParams({ status })}`);
  });
}

/** Returns the last four digits of a made-up card or bank account, which no stored one has. */
function createLastCardDigits({ paymentMethods, paymentMethodSetups }: Data): number {
  const labels = [...paymentMethods, ...paymentMethodSetups].map(({ label }) => label);
  let digits = 7001;
  while (labels.some((label) => label.endsWith(String(digits)))) digits += 1;
  return digits;
}

/** Stores a payment method. A bank account that was waiting for verification already has a label, a new card has none. */
function storePaymentMethodOfSetup(data: Data, setup: Setup) {
  const { type: provider, label, isActionRequired, id, ...owner } = setup;
  const mask = `•••• ${label.slice(-4) || createLastCardDigits(data)}`;
  data.paymentMethods.push({
    ...owner,
    id: createId(),
    provider,
    mask,
    ...(label
      ? { label, type: 'bankAccount', bankAccount: { type: 'sepa' } }
      : { label: `Visa ${mask}`, type: 'card', card: { type: 'visa' } }),
  });
  removeWhere(data.paymentMethodSetups, (each) => each === setup);
}

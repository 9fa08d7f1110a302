import { query } from '@/data/api/path';
import { findGateway, gateways } from '@/data/records/gateways';

/** Where the payer pays at a gateway; other payment types have no such page. */
export function getPaymentUrlByPaymentMethodType(
  intl: { locale: string },
  paymentsRequestId: string,
  paymentType: string,
  networkPaymentUrl: string,
): string | undefined {
  const { page, platform } = findGateway(paymentType) ?? {};
  return page && `${networkPaymentUrl}/payments/${page}${query({ paymentsRequestId, locale: intl.locale, platform })}`;
}

/** Where a card is kept for later payments. */
export function getSetupUrlByPaymentMethodType(
  intl: { locale: string },
  paymentMethodSetupId: string,
  setupType: string,
  networkPaymentUrl: string,
): string | undefined {
  const { page, setupPage } = gateways.find((gateway) => gateway.page === setupType) ?? {};
  const address = `${networkPaymentUrl}/payments/${page}/${setupPage}`;
  return setupPage && `${address}${query({ paymentMethodSetupId, locale: intl.locale })}`;
}

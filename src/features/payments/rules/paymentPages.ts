import { query } from '@/data/api/path';
import { findGateway, gateways } from '@/data/records/gateways';

/** Returns the URL of a gateway's payment page, or undefined for other payment types. */
export function getPaymentUrlByPaymentMethodType(
  intl: { locale: string },
  paymentsRequestId: string,
  paymentType: string,
  networkPaymentUrl: string,
): string | undefined {
  const { page, platform } = findGateway(paymentType) ?? {};
  return page && `${networkPaymentUrl}/payments/${page}${query({ paymentsRequestId, locale: intl.locale, platform })}`;
}

/** Returns the URL of a gateway's page for saving a card. */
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

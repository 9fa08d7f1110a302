import { appRedirectUrl, openUntilRedirect } from '@/platform/opener';

/** Query parameters of the redirect from a payment page. */
export type PaymentWindowResult = Record<string, string>;

/**
 * Opens a payment page over the app and waits for its redirect. Returns undefined if the user has closed the page, or
 * the redirect has no query.
 */
export async function windowOpenPayment(url: string): Promise<PaymentWindowResult | undefined> {
  const link = await openUntilRedirect(`${url}&redirectUrl=${encodeURIComponent(appRedirectUrl)}`);
  if (!link?.includes('?')) return undefined;
  return Object.fromEntries(new URLSearchParams(link.slice(link.lastIndexOf('?') + 1)));
}

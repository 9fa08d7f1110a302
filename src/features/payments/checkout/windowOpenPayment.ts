import { appRedirectUrl, openUntilRedirect } from '@/platform/opener';

/** What a payment page says on its way back, by the names in its query. */
export type PaymentWindowResult = Record<string, string>;

/**
 * Shows a payment page over the app and waits for it to lead back. Gives nothing when the page was closed before that,
 * or came back without a word.
 */
export async function windowOpenPayment(url: string): Promise<PaymentWindowResult | undefined> {
  const link = await openUntilRedirect(`${url}&redirectUrl=${encodeURIComponent(appRedirectUrl)}`);
  if (!link?.includes('?')) return undefined;
  return Object.fromEntries(new URLSearchParams(link.slice(link.lastIndexOf('?') + 1)));
}

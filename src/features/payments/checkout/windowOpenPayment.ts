import { openUntilReturn, returnLink } from '@/platform/opener';

/** What a payment page says on its way back, by the names in its query. */
export type PaymentWindowResult = Record<string, string>;

let isOpen = false;

/**
 * Shows a payment page over the app and waits for it to lead back. Gives nothing when the page was closed before that.
 * There is one such window at a time: while one is open, a second doesn't open.
 */
export async function windowOpenPayment(url: string): Promise<PaymentWindowResult | undefined> {
  if (isOpen) return undefined;
  isOpen = true;
  try {
    const link = await openUntilReturn(`${url}&redirectUrl=${encodeURIComponent(returnLink)}`);
    const query = link?.includes('?') ? link.slice(link.lastIndexOf('?') + 1) : undefined;
    return query === undefined ? undefined : Object.fromEntries(new URLSearchParams(query));
  } finally {
    isOpen = false;
  }
}

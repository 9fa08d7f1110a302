import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

export interface CurrencyExchangeRate {
  currencyCode: string;
  /** Units of it for one of the currency asked about. Without a rate it can't be kept up to date. */
  exchangeRate?: number;
}

/** The currencies that a location can add to its own. */
export async function fetchCurrenciesExchangeRatesGet({ currencyCode }: { currencyCode: string }) {
  const answer = await fetchJson<{ currencies: CurrencyExchangeRate[] }>(
    get('/alt_currencies/v1.0/exchange_rates', { currencyCode }),
  );
  return answer.currencies;
}

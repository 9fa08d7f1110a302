import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

export interface CurrencyExchangeRate {
  currencyCode: string;
  /** Units of this currency for one unit of the requested one. Missing if the server can't update the rate. */
  exchangeRate?: number;
}

/** Returns the additional currencies that a location can select. */
export async function fetchCurrenciesExchangeRatesGet({ currencyCode }: { currencyCode: string }) {
  const response = await fetchJson<{ currencies: CurrencyExchangeRate[] }>(
    get('/alt_currencies/v1.0/exchange_rates', { currencyCode }),
  );
  return response.currencies;
}

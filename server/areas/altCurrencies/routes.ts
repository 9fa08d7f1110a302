import { EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS } from '@/data/api/exceptions';
import type { AltCurrency } from '@/data/records/altCurrency';
import { assertAdministrator, findOrganization } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { findRecord, parseNumber, parseObject, parseString } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';

/** Units per euro. `undefined` if the server has no automatic rate for a currency. */
const exchangeRates: Record<string, number | undefined> = {
  EUR: 1,
  USD: 1.08,
  GBP: 0.85,
  CHF: 0.95,
  DKK: 7.46,
  KRW: 1490,
  KZT: 512,
  PLN: 4.28,
  UAH: 44.5,
  GEL: undefined,
};

function getRate(currencyCode: string, ownCode: string): number | undefined {
  const rate = exchangeRates[currencyCode];
  const ownRate = exchangeRates[ownCode];
  return rate && ownRate && Number((rate / ownRate).toFixed(6));
}

/** Additional currencies in which locations show prices. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/alt_currencies/v1.0/exchange_rates', ({ query }) => ({
    currencies: Object.keys(exchangeRates).map((currencyCode) => ({
      currencyCode,
      exchangeRate: getRate(currencyCode, parseString(query.currencyCode)),
    })),
  }));

  post('/alt_currencies/v1.0', (call) => {
    const sent = parseObject(call.body.altCurrency);
    const organization = findOrganization(call, sent.organizationRef);
    assertAdministrator(call, organization.id);

    const currencyCode = parseString(sent.currencyCode);
    const { altCurrencies = [] } = organization;
    const taken = [organization.currencyCode, ...altCurrencies.map((each) => each.currencyCode)];
    if (!Object.hasOwn(exchangeRates, currencyCode) || taken.includes(currencyCode))
      throwInvalidParams('Choose a currency that is not there yet.');

    const altCurrency: AltCurrency = {
      id: createId(),
      organizationRef: organization.id,
      currencyCode,
      ...parseExchangeRate(sent, currencyCode, organization.currencyCode),
    };
    organization.altCurrencies = [...altCurrencies, altCurrency];
    return { altCurrency };
  });

  put('/alt_currencies/v1.0/:altCurrencyId', (call) => {
    const { organization, altCurrency } = findAltCurrency(call);
    const sent = parseObject(call.body.altCurrency);
    return {
      altCurrency: Object.assign(
        altCurrency,
        parseExchangeRate(sent, altCurrency.currencyCode, organization.currencyCode),
      ),
    };
  });

  remove('/alt_currencies/v1.0/:altCurrencyId', (call) => {
    const { organization, altCurrency } = findAltCurrency(call);
    organization.altCurrencies = organization.altCurrencies?.filter((each) => each !== altCurrency);
    for (const payer of [...call.data.companies, ...call.data.memberships])
      if (payer.altCurrencyRef === altCurrency.id) payer.altCurrencyRef = null;
  });
};

function findAltCurrency(call: Call<{ altCurrencyId: string }>) {
  const { data, parameters } = call;
  const altCurrencies = data.organizations.flatMap((organization) => organization.altCurrencies ?? []);
  const altCurrency = findRecord(altCurrencies, parameters.altCurrencyId, 'EXCEPTION_ALT_CURRENCY_NOT_FOUND');
  assertAdministrator(call, altCurrency.organizationRef);
  return { altCurrency, organization: findOrganization(call, altCurrency.organizationRef) };
}

/** Uses the server's rate if the currency is updated automatically and the rate is known. */
function parseExchangeRate(sent: Record<string, unknown>, currencyCode: string, ownCode: string) {
  const isAutoUpdate = sent.isAutoUpdate === true;
  const exchangeRate = (isAutoUpdate && getRate(currencyCode, ownCode)) || parseNumber(sent.exchangeRate);
  if (!exchangeRate || exchangeRate < 0) return throwInvalidParams('A rate must be above 0.');
  return { exchangeRate, isAutoUpdate };
}

function throwInvalidParams(message: string): never {
  throw new RequestError(EXCEPTION_ORGANIZATION_UPDATE_INVALID_PARAMS, message);
}

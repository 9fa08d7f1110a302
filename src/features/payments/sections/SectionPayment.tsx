import { useIntl } from 'react-intl';
import { SectionQuote } from '../checkout/SectionQuote';
import type { Quote } from '../checkout/useQuote';
import { getPriceWithTaxes } from '../rules/taxes';

/** How a package of credits can be paid. */
export function SectionPayment({ quote }: { quote: Quote }) {
  const intl = useIntl();
  const { currencyCode, moneyUnitAmount, taxIsInclusive, taxRate } = quote.price ?? {};
  const priceMoney =
    moneyUnitAmount !== undefined &&
    getPriceWithTaxes({
      intl,
      priceLabel: intl.formatNumber(moneyUnitAmount, { style: 'currency', currency: currencyCode }),
      taxEnabled: taxRate !== undefined,
      taxIsInclusive,
      taxRate,
    });
  return (
    <SectionQuote
      quote={quote}
      textPrice={
        priceMoney ? intl.formatMessage({ defaultMessage: 'The price is {priceMoney}.' }, { priceMoney }) : undefined
      }
      textEmpty={intl.formatMessage({ defaultMessage: 'No available payment method to get credits.' })}
    />
  );
}

import { useIntl } from 'react-intl';
import { SectionQuote } from '../checkout/SectionQuote';
import type { Quote } from '../checkout/useQuote';
import { getPriceSentence } from '../rules/priceSentence';

/** Price and payment methods for a credit package. */
export function SectionPayment({ quote, isCompanyPaying }: { quote: Quote; isCompanyPaying: boolean }) {
  const intl = useIntl();
  return (
    <SectionQuote
      quote={quote}
      isCompanyPaying={isCompanyPaying}
      textPrice={quote.price && getPriceSentence({ intl, price: quote.price })}
      textEmpty={intl.formatMessage({ defaultMessage: 'No available payment method to get credits.' })}
    />
  );
}

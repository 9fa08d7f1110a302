import { useIntl } from 'react-intl';
import { confirmToContinue } from '@/data/forms/confirmToContinue';
import { isFree, type PriceSwitches } from '../rules/priceFields';

interface RecordWithPrices extends PriceSwitches {
  title?: string;
}

/**
 * Asks before something gets free that had a price. Its form can't tell: two administrators may each have switched off
 * one of the prices.
 */
export function useConfirmFreePrice() {
  const intl = useIntl();
  return async (current: RecordWithPrices, changed: RecordWithPrices) => {
    if (isFree(current) || !isFree(changed)) return;
    const text = intl.formatMessage({ defaultMessage: 'There is no price set. This will be free.' });
    await confirmToContinue(intl, { title: changed.title ?? '', text });
  };
}

import { useIntl } from 'react-intl';
import { confirmOrThrow } from '@/data/forms/confirmOrThrow';
import { isFree, type PriceSwitches } from '../rules/priceFields';

interface RecordWithPrices extends PriceSwitches {
  title?: string;
}

/**
 * Returns a function that asks for confirmation before an item with a price becomes free. The form can't check that,
 * because two administrators may each have turned off one of its prices.
 */
export function useConfirmFreePrice() {
  const intl = useIntl();
  return async (current: RecordWithPrices, changed: RecordWithPrices) => {
    if (isFree(current) || !isFree(changed)) return;
    const text = intl.formatMessage({ defaultMessage: 'There is no price set. This will be free.' });
    await confirmOrThrow(intl, { title: changed.title ?? '', text });
  };
}

import { useIntl } from 'react-intl';
import { askToGoOn } from '@/data/helpers/askToGoOn';
import { isFree, type PriceSwitches } from '../rules/priceFields';

interface Priced extends PriceSwitches {
  title?: string;
}

/**
 * Asks before something gets free that had a price. Its form can't tell: two administrators may each have switched off
 * one of the prices.
 */
export function useFreeQuestion() {
  const intl = useIntl();
  return async (current: Priced, changed: Priced) => {
    if (isFree(current) || !isFree(changed)) return;
    const text = intl.formatMessage({ defaultMessage: 'There is no price set. This will be free.' });
    await askToGoOn(intl, { title: changed.title ?? '', text });
  };
}

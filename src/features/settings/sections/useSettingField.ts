import { useIntl } from 'react-intl';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { usePlace } from '@/data/hooks/place';
import { useSelfSavingText } from '@/data/hooks/useSelfSavingText';
import { useSelfSavingValue } from '@/data/hooks/useSelfSavingValue';
import { useSettingsChange } from './useSettingsChange';

/** A text that a location keeps. */
export const useSettingText = (field: 'bankDetails' | 'billingAddress') =>
  useSelfSavingText('organization', usePlace().organization, field);

/** The same for a number, which has to pass the check. */
export function useSettingNumber(field: 'billDueDays' | 'taxRate', label: string, check: (text: string) => boolean) {
  const intl = useIntl();
  const change = useSettingsChange();
  const { organization } = usePlace();
  return useSelfSavingValue({
    stored: organization[field],
    check,
    textError: intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label }),
    save: (text) => change({ [field]: parseNumberFromString(text) }),
  });
}

import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useAutosavedText } from '@/data/hooks/useAutosavedText';
import { useAutosavedValue } from '@/data/hooks/useAutosavedValue';
import { parseNumberFromString } from '@/data/texts/numbers';
import { useAutosaveSettings } from './useAutosaveSettings';

/** Returns the props of an autosaved text field for a setting of the location. */
export const useSettingText = (field: 'bankDetails' | 'billingAddress', label: string) =>
  useAutosavedText('organization', useOrganizationContext().organization, field, label);

/** Like `useSettingText`, but for a number, which is only saved if it is valid. */
export function useSettingNumber(field: 'billDueDays' | 'taxRate', label: string, check: (text: string) => boolean) {
  const intl = useIntl();
  const change = useAutosaveSettings(label);
  const { organization } = useOrganizationContext();
  return useAutosavedValue({
    savedValue: organization[field],
    check,
    textError: intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label }),
    save: (text) => change({ [field]: parseNumberFromString(text) }),
  });
}

import { useIntl } from 'react-intl';
import { changeSettings } from '@/data/calls/changeSettings';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { usePlace } from '@/data/hooks/place';
import { useSelfSavingField } from '@/data/hooks/useSelfSavingField';
import { useAppDispatch } from '@/data/store/hooks';

/** A text that a location keeps. It is saved when its field or the page is left. */
export const useSettingText = (field: 'bankDetails' | 'billingAddress') => useSetting(field, (text) => text);

/** The same for a number, which has to pass the check. */
export function useSettingNumber(field: 'billDueDays' | 'taxRate', label: string, check: (text: string) => boolean) {
  const intl = useIntl();
  const textError = intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label });
  return useSetting(field, parseNumberFromString, { check, textError });
}

function useSetting(
  field: 'bankDetails' | 'billingAddress' | 'billDueDays' | 'taxRate',
  read: (text: string) => string | number | undefined,
  validity?: { check: (text: string) => boolean; textError: string },
) {
  const dispatch = useAppDispatch();
  const { organization } = usePlace();
  return useSelfSavingField({
    record: organization,
    name: field,
    ...validity,
    // A number is quick to type again, an address or bank details are not.
    isResetByFailure: validity !== undefined,
    save: ({ opened, edited, sent }) =>
      dispatch(
        changeSettings({
          organizationId: organization.id,
          opened: { [field]: opened[field] },
          edited: { [field]: read(edited[field]) },
          sent: sent.map((earlier) => ({ [field]: read(earlier[field]) })),
        }),
      ),
  });
}

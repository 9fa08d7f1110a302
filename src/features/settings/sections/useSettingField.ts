import { fetchOrganizationPatchOptimistic } from '@/data/calls/fetchOrganizationPatch';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { usePlace } from '@/data/hooks/place';
import { useSelfSavingField } from '@/data/hooks/useSelfSavingField';
import { useAppDispatch } from '@/data/store/hooks';

/** A text that a location keeps. It is saved when its field or the page is left. */
export const useSettingText = (field: 'bankDetails' | 'billingAddress') => useSetting(field, (text) => text);

/** The same for a number. */
export const useSettingNumber = (field: 'billDueDays' | 'taxRate', check: (text: string) => boolean) =>
  useSetting(field, parseNumberFromString, check);

function useSetting(
  field: 'bankDetails' | 'billingAddress' | 'billDueDays' | 'taxRate',
  read: (text: string) => string | number | undefined,
  check?: (text: string) => boolean,
) {
  const dispatch = useAppDispatch();
  const { organization } = usePlace();
  return useSelfSavingField({
    stored: String(organization[field] ?? ''),
    check,
    save: (text) =>
      dispatch(
        fetchOrganizationPatchOptimistic({ organization: { [field]: read(text) }, organizationId: organization.id }),
      ),
  });
}

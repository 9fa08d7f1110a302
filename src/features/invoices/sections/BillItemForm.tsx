import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { getEdits } from '@/data/helpers/edits';
import { formatPercent, parseNumberFromString } from '@/data/helpers/numbers';
import { isPriceValid, isStringFilled } from '@/data/helpers/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { useAppDispatch } from '@/data/store/hooks';
import { getNumberText } from '@/features/payments/rules/priceFields';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useCloseIfChanged } from '@/ui/navigation/useCloseIfChanged';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { changeBillItem } from '../api/changeBillItem';
import { BillItemFields } from './BillItemFields';
import { SectionBillItemOrigin } from './SectionBillItemOrigin';

interface BillItemFormProps {
  bill: Bill;
  billItem: BillItem;
  isLoading: boolean;
  /** What else can be done with the line. */
  children: ReactNode;
}

/** A modal screen that changes a line that an administrator wrote. */
export function BillItemForm({ bill, billItem, isLoading, children }: BillItemFormProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const closeIfChanged = useCloseIfChanged();
  const { description = '', quantity = 1, taxIsInclusive, taxRate } = billItem;
  const isTaxed = typeof taxRate === 'number';

  const form = useForm({
    values: { description, amount: getNumberText(billItem.amount), quantity },
    checks: { amount: isPriceValid, description: isStringFilled },
  });
  const submit = useSubmit(
    async () => {
      const amount = parseNumberFromString(form.values.amount);
      const changes = getEdits<BillItem>({ ...billItem, ...form.values, amount }, billItem);
      await dispatch(changeBillItem({ billItem, changes })).catch(closeIfChanged);
    },
    { onSuccess: useCloseScreen() },
  );

  return (
    <ModalForm
      title={intl.formatMessage({ defaultMessage: 'Edit Item' })}
      form={form}
      submit={submit}
      isLoading={isLoading}
    >
      <BillItemFields bill={bill} form={form} isTaxAdded={isTaxed && !taxIsInclusive}>
        {isTaxed && (
          <ListItemLabelValue
            label={intl.formatMessage({ defaultMessage: 'Tax Rate' })}
            value={formatPercent(intl, taxRate)}
          />
        )}
      </BillItemFields>
      <SectionBillItemOrigin bill={bill} billItem={billItem} />
      {children}
    </ModalForm>
  );
}

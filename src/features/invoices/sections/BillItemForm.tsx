import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { isPriceValid, isStringFilled } from '@/data/forms/validation';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { useAppDispatch } from '@/data/store/hooks';
import { formatPercent, getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { editBillItem } from '../api/editBillItem';
import { BillItemFields } from './BillItemFields';
import { SectionBillItemOrigin } from './SectionBillItemOrigin';

interface BillItemFormProps {
  bill: Bill;
  billItem: BillItem;
  isLoading: boolean;
  /** Additional buttons for the line. */
  children: ReactNode;
}

/** Modal screen to edit an invoice line that an administrator has written. */
export function BillItemForm({ bill, billItem, isLoading, children }: BillItemFormProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { billRef: billId, description = '', id, quantity = 1, taxIsInclusive, taxRate } = billItem;
  const isTaxed = typeof taxRate === 'number';

  const { form, submit } = useRecordForm({
    record: billItem,
    initialValues: { description, amount: getNumberInputText(billItem.amount), quantity },
    validators: { amount: isPriceValid, description: isStringFilled },
    getFields: (values) => ({ ...values, amount: parseNumberFromString(values.amount) }),
    save: (edit) => dispatch(editBillItem({ billId, id, ...edit })),
  });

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

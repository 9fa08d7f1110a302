import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isPriceValid, isStringFilled, isTaxRateValid } from '@/data/forms/validation';
import { useSubmitOnce } from '@/data/hooks/useSubmitOnce';
import type { Bill } from '@/data/records/bill';
import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { parseNumberFromString } from '@/data/texts/numbers';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchBillItemCreate } from '../api/fetchBillItemCreate';
import { createBillItemRequestDefinition, type RequestedBillItem } from '../api/findBillItem';
import { BillItemFields } from '../sections/BillItemFields';

/** Adds a line to a draft invoice. */
function ModalOrganizationBillItemCreate({ route }: ModalProps<{ bill: Bill; organization: Organization }>) {
  const { bill, organization } = route.params;
  const { taxEnabled = false, taxIsInclusive = false } = organization;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  useTrackAmplitudePageOpenEvent('Bill Item Create Opened');

  const writeOnce = useSubmitOnce<RequestedBillItem, Partial<BillItem>>({
    ...createBillItemRequestDefinition(bill.id),
    send: async (billItem, unconfirmedRequest) =>
      (await dispatch(fetchBillItemCreate({ billItem, unconfirmedRequest }))).payload.billItem,
  });
  const { form, submit } = useRecordForm({
    record: undefined,
    initialValues: { description: '', amount: '10', quantity: 1, taxRate: String(organization.taxRate ?? 0) },
    validators: { amount: isPriceValid, taxRate: isTaxRateValid, description: isStringFilled },
    getFields: ({ amount, taxRate, ...values }): RequestedBillItem => ({
      ...values,
      amount: parseNumberFromString(amount),
      billRef: bill.id,
      currencyCode: bill.currencyCode,
      taxRate: parseNumberFromString(taxRate),
      type: BILL_ITEM_TYPE_CUSTOM,
    }),
    save: ({ edited }) => writeOnce(edited),
  });
  const taxLabel = intl.formatMessage({ defaultMessage: 'Tax Rate' });

  return (
    <ModalForm
      title={intl.formatMessage({
        id: 'suite-modal-organization-bill-item-create-title',
        defaultMessage: 'Create Item',
      })}
      form={form}
      submit={submit}
    >
      <BillItemFields bill={bill} form={form} autoFocus isTaxAdded={taxEnabled && !taxIsInclusive}>
        {taxEnabled && (
          <TextInputAndroid
            {...form.getFieldProps('taxRate')}
            isRequired
            type="rate"
            label={taxLabel}
            textError={intl.formatMessage({ defaultMessage: 'Type a valid {label}.' }, { label: taxLabel })}
          />
        )}
      </BillItemFields>
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBillItemCreate);

import { useIntl } from 'react-intl';
import { isPriceValid } from '@/data/forms/validation';
import { CREDITS_EMOJI } from '@/data/money/prices';
import { getTaxNotice } from '@/data/money/taxes';
import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { getNumberInputText, parseNumberFromString } from '@/data/texts/numbers';
import { getPriceLabel } from '@/features/payments/rules/priceFields';
import { getModalSaveButton } from '@/ui/headers/headerButtons';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { editCreditOption } from '../api/editCreditOption';
import { fetchCreditOptionCreate } from '../api/fetchCreditOptionCreate';
import { getGatewayWarning } from '../rules/priceFields';
import { useIsPayableOnline } from '../sections/useIsPayableOnline';

/** Creates or edits a credit package that a location sells. */
function ModalOrganizationCreditOption({
  route,
}: ModalProps<{ creditOption?: CreditOption; organization: Organization }>) {
  const { creditOption, organization } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { form, submit } = useRecordForm({
    record: creditOption,
    initialValues: {
      amount: getNumberInputText(creditOption?.amount ?? 100),
      price: getNumberInputText(creditOption?.price ?? 100),
    },
    validators: { price: isPriceValid, amount: isPriceValid },
    getFields: ({ amount, price }) => ({
      organizationRef: organization.id,
      amount: parseNumberFromString(amount) ?? 0,
      price: parseNumberFromString(price) ?? 0,
    }),
    save: (edit) =>
      dispatch(
        creditOption
          ? editCreditOption({ organizationId: organization.id, id: creditOption.id, ...edit })
          : fetchCreditOptionCreate(edit),
      ),
  });
  const isPayableOnline = useIsPayableOnline('creditsEnabled');
  const priceLabel = getPriceLabel(intl, organization.currencyCode);

  return (
    <ModalForm
      title={
        creditOption
          ? intl.formatMessage({ defaultMessage: 'Edit Credit Package' })
          : intl.formatMessage({ defaultMessage: 'New Credit Package' })
      }
      form={form}
      submit={submit}
      getButton={getModalSaveButton}
    >
      <SectionGroupInput
        {...form.getFieldProps('amount')}
        autoFocus={!creditOption}
        iconLeftNameAndroid="grade"
        type="number"
        label={intl.formatMessage({ defaultMessage: 'Credits, {pointEmoji}' }, { pointEmoji: CREDITS_EMOJI })}
        placeholder={intl.formatMessage({ defaultMessage: 'Credits' })}
        textError={intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' })}
      />
      <SectionGroupInput
        {...form.getFieldProps('price')}
        header={intl.formatMessage({ defaultMessage: 'Payment' })}
        iconLeftNameAndroid="payment"
        isRequired
        type="number"
        label={priceLabel}
        placeholder={priceLabel}
        textError={intl.formatMessage({ defaultMessage: 'Type a valid price.' })}
        textHelper={getTaxNotice({ intl, organization })}
        textWarning={getGatewayWarning(intl, isPayableOnline(form.values.price))}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCreditOption);

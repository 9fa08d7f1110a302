import { useIntl } from 'react-intl';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { CREDITS_EMOJI } from '@/data/helpers/prices';
import { getTaxNotice } from '@/data/helpers/taxes';
import { isPriceValid } from '@/data/helpers/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { CreditOption } from '@/data/records/creditOption';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { getPriceLabel } from '@/features/payments/rules/priceFields';
import { getModalSaveButton } from '@/ui/headers/headerButtons';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchCreditOptionCreate } from '../api/fetchCreditOptionCreate';
import { fetchCreditOptionEdit } from '../api/fetchCreditOptionEdit';
import { getGatewayWarning, getNumberText } from '../rules/priceFields';
import { useIsPayableOnline } from '../sections/useIsPayableOnline';

/** How many credits a package holds, and what it costs; without one, those of a new package. */
function ModalOrganizationCreditOption({
  route,
}: ModalProps<{ creditOption?: CreditOption; organization: Organization }>) {
  const { creditOption, organization } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const form = useForm({
    values: { amount: getNumberText(creditOption?.amount ?? 100), price: getNumberText(creditOption?.price ?? 100) },
    checks: { price: isPriceValid, amount: isPriceValid },
  });
  const submit = useSubmit(
    async () => {
      const amount = parseNumberFromString(form.values.amount) ?? 0;
      const price = parseNumberFromString(form.values.price) ?? 0;
      await dispatch(
        creditOption
          ? fetchCreditOptionEdit({
              creditOption: { ...creditOption, amount, price },
              creditOptionId: creditOption.id,
            })
          : fetchCreditOptionCreate({ creditOption: { amount, organizationRef: organization.id, price } }),
      );
    },
    { onSuccess: useCloseScreen() },
  );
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
        {...form.field('amount')}
        autoFocus={!creditOption}
        iconLeftNameAndroid="grade"
        type="number"
        label={intl.formatMessage({ defaultMessage: 'Credits, {pointEmoji}' }, { pointEmoji: CREDITS_EMOJI })}
        placeholder={intl.formatMessage({ defaultMessage: 'Credits' })}
        textError={intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' })}
      />
      <SectionGroupInput
        {...form.field('price')}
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

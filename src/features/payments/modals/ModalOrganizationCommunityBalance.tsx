import { useRoute } from '@react-navigation/native';
import { defineMessages, useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isNumberNon0Valid } from '@/data/forms/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSubmit } from '@/data/hooks/useSubmit';
import { useSubmitOnce } from '@/data/hooks/useSubmitOnce';
import type { Organization } from '@/data/records/organization';
import { parseNumberFromString } from '@/data/texts/numbers';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchTransactionCreditsCreate, fetchTransactionDayPassesCreate } from '../api/fetchTransactionCreate';
import type { RequestedBalanceChange } from '../api/findTransaction';
import type { LoadedPayer, PayerIds } from '../frames/PayerLoadGate';
import { createBalanceChangeRequest } from '../rules/createBalanceChangeRequest';
import { getBalanceChangeTypes } from '../rules/getBalanceChangeTypes';

const amountLabels = defineMessages({
  charge: { id: 'alert-confirmation-organization-membership-settings-credits-charge-yes', defaultMessage: 'Charge' },
  give: { id: 'alert-confirmation-organization-membership-settings-credits-give-yes', defaultMessage: 'Give' },
  creditsError: {
    id: 'suite-modal-organization-community-transaction-credits-create-error-credits',
    defaultMessage: 'Type a valid credit amount.',
  },
  dayPassesError: { defaultMessage: 'Type a valid day passes amount.' },
});

/** Differences between the four dialogs, by the names of their screens. */
const dialogsByName = {
  ModalOrganizationCommunityCreditsCharge: {
    sign: -1,
    isCredits: true,
    eventName: 'Transaction Credits Charge Opened',
    ...defineMessages({
      title: { defaultMessage: 'Charge Credits' },
      hint: { defaultMessage: 'Type a reason for charging credits to help members recognize the transaction' },
    }),
  },
  ModalOrganizationCommunityCreditsGive: {
    sign: 1,
    isCredits: true,
    eventName: 'Transaction Credits Give Opened',
    ...defineMessages({
      title: { defaultMessage: 'Give Credits' },
      hint: { defaultMessage: 'Type a reason for giving credits to help members recognize the transaction' },
    }),
  },
  ModalOrganizationCommunityDayPassesCharge: {
    sign: -1,
    isCredits: false,
    eventName: 'Transaction Day Passes Charge Opened',
    ...defineMessages({
      title: { defaultMessage: 'Charge Day Passes' },
      hint: { defaultMessage: 'Type a reason for charging day passes to help members recognize the transaction' },
    }),
  },
  ModalOrganizationCommunityDayPassesGive: {
    sign: 1,
    isCredits: false,
    eventName: 'Transaction Day Passes Give Opened',
    ...defineMessages({
      title: { defaultMessage: 'Give Day Passes' },
      hint: { defaultMessage: 'Type a reason for giving day passes to help members recognize the transaction' },
    }),
  },
};

interface BalanceParameters extends PayerIds {
  organization: Organization;
  /** Filters for the history of the balance. */
  transactions: LoadedPayer['transactions'];
  /** Initial amount. */
  defaultValue: string;
  /** Shown below the amount. */
  message: string;
  /** For credits, whether the expiring or the permanent part changes. Day passes always expire. */
  isExpiring: boolean;
  pageCloseBeforeCallback: () => void;
}

/** Adds credits or day passes to the balance of a company or member, or takes them from it. */
function ModalOrganizationCommunityBalance({ route }: ModalProps<BalanceParameters>) {
  const { companyRef, defaultValue, isExpiring, membershipRefOwner, message, organization, ...rest } = route.params;
  const { sign, isCredits, eventName, title, hint } = dialogsByName[useRoute().name as keyof typeof dialogsByName];
  const intl = useIntl();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent(eventName);
  const form = useForm({
    initialValues: { amount: defaultValue, description: '' },
    validators: { amount: isNumberNon0Valid },
  });

  const kind = isCredits ? 'credits' : 'day_passes';
  const changeOnce = useSubmitOnce<RequestedBalanceChange, { amount: number }>({
    ...createBalanceChangeRequest({ intl, kind, isExpiring, companyRef, membershipRefOwner }),
    send: async (sent, unconfirmedRequest) => {
      const { amount, description } = sent;
      const change = { companyRef, membershipRefOwner, organizationRef: organization.id, amount, description };
      const types = getBalanceChangeTypes(sent);
      await (isCredits
        ? fetchTransactionCreditsCreate({ ...change, type: types.credits }, unconfirmedRequest)
        : fetchTransactionDayPassesCreate({ ...change, type: types.day_passes }, unconfirmedRequest));
      return sent;
    },
  });
  const submit = useSubmit(
    async () => {
      const { amount, description } = form.values;
      await changeOnce({
        amount: sign * (parseNumberFromString(amount) ?? 0),
        description,
        isExpiring,
        transactions: rest.transactions,
      });
      rest.pageCloseBeforeCallback();
    },
    { onSuccess: close },
  );

  const amountLabel = intl.formatMessage({ defaultMessage: 'Amount' });
  const descriptionLabel = intl.formatMessage({ defaultMessage: 'Description' });
  return (
    <ModalForm
      title={intl.formatMessage(title)}
      form={form}
      submit={submit}
      getButton={({ intl: _, ...button }) => ({
        label: intl.formatMessage(sign > 0 ? amountLabels.give : amountLabels.charge),
        ...button,
      })}
    >
      <SectionGroupInput
        {...form.getFieldProps('amount')}
        isRequired
        type="number"
        label={amountLabel}
        placeholder={amountLabel}
        textHelper={message}
        textError={intl.formatMessage(isCredits ? amountLabels.creditsError : amountLabels.dayPassesError)}
      />
      <SectionGroupInput
        {...form.getFieldProps('description')}
        autoCapitalize="sentences"
        label={descriptionLabel}
        placeholder={descriptionLabel}
        textHelper={intl.formatMessage(hint)}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityBalance);

import { useRoute } from '@react-navigation/native';
import { defineMessages, useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { parseNumberFromString } from '@/data/helpers/numbers';
import { isNumberNon0Valid } from '@/data/helpers/validation';
import { useForm } from '@/data/hooks/useForm';
import { useSendOnce } from '@/data/hooks/useSendOnce';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Organization } from '@/data/records/organization';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchTransactionCreditsCreate, fetchTransactionDayPassesCreate } from '../api/fetchTransactionCreate';
import type { SentBalanceChange } from '../api/findTransaction';
import type { Payer, PayerIds } from '../frames/PayerLadder';
import { getBalanceChanges } from '../rules/balanceChanges';
import { getGivenTypes } from '../rules/getGivenTypes';

const labels = defineMessages({
  charge: { id: 'alert-confirmation-organization-membership-settings-credits-charge-yes', defaultMessage: 'Charge' },
  give: { id: 'alert-confirmation-organization-membership-settings-credits-give-yes', defaultMessage: 'Give' },
  creditsError: {
    id: 'suite-modal-organization-community-transaction-credits-create-error-credits',
    defaultMessage: 'Type a valid credit amount.',
  },
  dayPassesError: { defaultMessage: 'Type a valid day passes amount.' },
});

/** What is different about the four dialogs, by their names. */
const dialogs = {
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
  /** Where the history of the balance is. */
  transactions: Payer['transactions'];
  /** The amount that is proposed. */
  defaultValue: string;
  /** Said below the amount. */
  message: string;
  /** Credits only: the part that lapses, or the one that stays. Day passes always lapse. */
  isExpiring: boolean;
  pageCloseBeforeCallback: () => void;
}

/** Adds to the balance of a company or a member, or takes from it. */
function ModalOrganizationCommunityBalance({ route }: ModalProps<BalanceParameters>) {
  const { companyRef, defaultValue, isExpiring, membershipRefOwner, message, organization, ...rest } = route.params;
  const { sign, isCredits, eventName, title, hint } = dialogs[useRoute().name as keyof typeof dialogs];
  const intl = useIntl();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent(eventName);
  const form = useForm({
    values: { amount: defaultValue, description: '' },
    checks: { amount: isNumberNon0Valid },
  });

  const kind = isCredits ? 'credits' : 'day_passes';
  const changeOnce = useSendOnce<SentBalanceChange, { amount: number }>({
    ...getBalanceChanges({ intl, kind, isExpiring, companyRef, membershipRefOwner }),
    send: async (sent, intention) => {
      const { amount, description } = sent;
      const change = { companyRef, membershipRefOwner, organizationRef: organization.id, amount, description };
      const types = getGivenTypes(sent);
      await (isCredits
        ? fetchTransactionCreditsCreate({ ...change, type: types.credits }, intention)
        : fetchTransactionDayPassesCreate({ ...change, type: types.day_passes }, intention));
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
        label: intl.formatMessage(sign > 0 ? labels.give : labels.charge),
        ...button,
      })}
    >
      <SectionGroupInput
        {...form.field('amount')}
        isRequired
        type="number"
        label={amountLabel}
        placeholder={amountLabel}
        textHelper={message}
        textError={intl.formatMessage(isCredits ? labels.creditsError : labels.dayPassesError)}
      />
      <SectionGroupInput
        {...form.field('description')}
        autoCapitalize="sentences"
        label={descriptionLabel}
        placeholder={descriptionLabel}
        textHelper={intl.formatMessage(hint)}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityBalance);

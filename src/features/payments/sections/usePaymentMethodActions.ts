import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import type { MoreItem } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchPaymentMethodDelete, fetchPaymentMethodSetDefault, fetchStripeSetupDelete } from '../api/paymentMethods';
import type { PayerIds } from '../frames/PayerLadder';
import { usePayerRefresh } from './usePayerRefresh';

interface PaymentMethodList {
  payer: PayerIds;
  paymentMethods: PaymentMethod[];
  reload: () => Promise<unknown>;
}

/** What the owners of payment methods do with them. */
export function usePaymentMethodActions({ payer, paymentMethods, reload }: PaymentMethodList) {
  const intl = useIntl();
  const navigation = useNavigation();
  const isCompany = payer.companyRef !== undefined;
  // Invoices are for members and companies.
  const hasDefault = isCompany || payer.membershipRefOwner !== undefined;

  // Other pages name the default one.
  const refreshPayer = usePayerRefresh(payer);
  const refresh = () => {
    animateEaseInEaseOutIOS();
    if (hasDefault) refreshPayer();
    return reload();
  };
  const saveDefault = ({ id }: PaymentMethod) =>
    fetchPaymentMethodSetDefault({ payer, paymentMethodId: id }).then(refresh);

  const deletion = {
    title: intl.formatMessage({ defaultMessage: 'Delete Payment Method' }),
    text: intl.formatMessage({ defaultMessage: 'Are you sure you want to delete this payment method?' }),
  };
  const { submit: setDefault } = useSubmit(saveDefault);
  const { submit: remove } = useConfirmedSubmit(deletion, ({ id }: PaymentMethod) =>
    fetchPaymentMethodDelete({ payer, paymentMethodId: id }).then(refresh),
  );
  const { submit: removeSetup } = useConfirmedSubmit(deletion, ({ id }: PaymentMethodSetup) =>
    fetchStripeSetupDelete({ setupId: id }).then(refresh),
  );
  const { submit: proposeDefault } = useConfirmedSubmit(
    ({ label }: PaymentMethod) => ({
      title: intl.formatMessage({ defaultMessage: 'Set Payment Method as Default' }),
      text: intl.formatMessage(
        {
          defaultMessage:
            'Would you like to set {paymentMethod} as a default payment method for quick and automatic payments?',
        },
        { paymentMethod: label },
      ),
    }),
    saveDefault,
  );

  const getDeleteItem = (onTap: () => void): MoreItem => ({
    label: intl.formatMessage({ defaultMessage: 'Delete' }),
    isDestructive: true,
    onTap,
  });

  return {
    hasDefault,
    getItems: (paymentMethod: PaymentMethod): MoreItem[] => {
      const items = [getDeleteItem(() => remove(paymentMethod))];
      // The members of a company pay with its cards too.
      if (isCompany && paymentMethod.type === 'card')
        items.unshift({
          label: intl.formatMessage({ defaultMessage: 'Edit' }),
          onTap: () =>
            navigation.navigate('ModalPaymentMethodEdit', { payer, paymentMethod, pageCloseBeforeCallback: refresh }),
        });
      if (hasDefault && !paymentMethod.isDefault)
        items.unshift({
          label: intl.formatMessage({ defaultMessage: 'Set as Default' }),
          onTap: () => setDefault(paymentMethod),
        });
      return items;
    },
    getSetupItems: (setup: PaymentMethodSetup) => [getDeleteItem(() => removeSetup(setup))],
    /** Once a payment method was added, and there is no default one yet. */
    offerDefault: (latest: PaymentMethod[]) => {
      const known = new Set(paymentMethods.map(({ id }) => id));
      const added = latest.find(({ id }) => !known.has(id));
      if (hasDefault && added && !latest.some(({ isDefault }) => isDefault)) proposeDefault(added);
    },
  };
}

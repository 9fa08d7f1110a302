import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import type { MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchPaymentMethodDelete, fetchPaymentMethodSetDefault, fetchStripeSetupDelete } from '../api/paymentMethods';
import type { PayerIds } from '../frames/PayerLoadGate';
import { useRefetchPayer } from './useRefetchPayer';

interface PaymentMethodActionsOptions {
  payer: PayerIds;
  paymentMethods: PaymentMethod[];
  reload: () => Promise<unknown>;
}

/** Returns the actions of owners on their payment methods. */
export function usePaymentMethodActions({ payer, paymentMethods, reload }: PaymentMethodActionsOptions) {
  const intl = useIntl();
  const navigation = useNavigation();
  const isCompany = payer.companyRef !== undefined;
  // The default payment method is charged for invoices, which only members and companies get.
  const hasDefault = isCompany || payer.membershipRefOwner !== undefined;

  // Other pages show the default payment method, too.
  const refreshPayer = useRefetchPayer(payer);
  const refresh = () => {
    animateEaseInEaseOutIOS();
    if (hasDefault) refreshPayer();
    return reload();
  };
  const { submit: setDefault, running } = useConfirmedSubmit(
    ({ label }: PaymentMethod, isSuggestion: boolean) =>
      isSuggestion
        ? {
            title: intl.formatMessage({ defaultMessage: 'Set Payment Method as Default' }),
            text: intl.formatMessage(
              {
                defaultMessage:
                  'Would you like to set {paymentMethod} as a default payment method for quick and automatic payments?',
              },
              { paymentMethod: label },
            ),
          }
        : undefined,
    ({ id }) => fetchPaymentMethodSetDefault({ payer, paymentMethodId: id }).then(refresh),
  );

  return {
    hasDefault,
    /** Menu of a payment method, without "Delete". */
    getItems: (paymentMethod: PaymentMethod): MenuEntry[] => {
      const items: MenuEntry[] = [];
      if (hasDefault && !paymentMethod.isDefault)
        items.push({
          label: intl.formatMessage({ defaultMessage: 'Set as Default' }),
          isDisabled: running !== undefined,
          isLoading: running?.[0].id === paymentMethod.id,
          onTap: () => setDefault(paymentMethod, false),
        });
      // Members of a company can also pay with its cards.
      if (isCompany && paymentMethod.type === 'card')
        items.push({
          label: intl.formatMessage({ defaultMessage: 'Edit' }),
          onTap: () =>
            navigation.navigate('ModalPaymentMethodEdit', { payer, paymentMethod, pageCloseBeforeCallback: refresh }),
        });
      return items;
    },
    remove: ({ id }: PaymentMethod) => fetchPaymentMethodDelete({ payer, paymentMethodId: id }).then(refresh),
    removeSetup: ({ id }: PaymentMethodSetup) => fetchStripeSetupDelete({ setupId: id }).then(refresh),
    /** Called after a payment method was added. Suggests it as the default if there is none yet. */
    offerDefault: (latest: PaymentMethod[]) => {
      // The user may have left the page while the list was loading.
      if (!navigation.isFocused()) return;
      const known = new Set(paymentMethods.map(({ id }) => id));
      const added = latest.find(({ id }) => !known.has(id));
      if (hasDefault && added && !latest.some(({ isDefault }) => isDefault)) setDefault(added, true);
    },
  };
}

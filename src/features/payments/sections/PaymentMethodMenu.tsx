import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import { ActionIconMoreWithItems, type MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';

interface PaymentMethodMenuProps {
  paymentMethod: PaymentMethod | PaymentMethodSetup;
  /** Menu items before "Delete". */
  items?: MenuEntry[];
  remove: () => Promise<unknown>;
}

export function PaymentMethodMenu({ paymentMethod, items = [], remove }: PaymentMethodMenuProps) {
  const intl = useIntl();
  const { submit: confirmRemoval, isSubmitting } = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Delete Payment Method' }),
      subject: paymentMethod.label,
      text: intl.formatMessage({ defaultMessage: 'Are you sure you want to delete this payment method?' }),
    },
    remove,
  );
  const deletion = {
    label: intl.formatMessage({ defaultMessage: 'Delete' }),
    isDestructive: true,
    isLoading: isSubmitting,
    onTap: () => confirmRemoval(),
  };
  return <ActionIconMoreWithItems items={[...items, deletion]} />;
}

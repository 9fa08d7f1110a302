import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';
import { PaymentMethodLogo } from '../artwork/PaymentMethodLogo';

interface ListItemLabelValuePaymentMethodProps extends Omit<ListItemLabelValueProps, 'label' | 'renderIconLeft'> {
  paymentMethod: PaymentMethod | PaymentMethodSetup;
}

/** Row with a saved card or bank account, or one that is still being added. */
export function ListItemLabelValuePaymentMethod({ paymentMethod, ...props }: ListItemLabelValuePaymentMethodProps) {
  return (
    <ListItemLabelValue
      {...props}
      label={paymentMethod.label}
      renderIconLeft={({ size }) => <PaymentMethodLogo paymentMethod={paymentMethod} size={size} />}
    />
  );
}

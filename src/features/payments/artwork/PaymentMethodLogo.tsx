import Svg from 'react-native-svg';
import type { PaymentMethod } from '@/data/records/paymentMethod';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { bankAccountLogos, cardLogos } from './pictures';

interface PaymentMethodLogoProps {
  paymentMethod: Pick<PaymentMethod, 'bankAccount' | 'card'> & { type?: string };
  size: number;
}

/** Logo of a card brand or of a type of bank account. */
export function PaymentMethodLogo({ paymentMethod, size }: PaymentMethodLogoProps) {
  const { bankAccount, card, type } = paymentMethod;
  if (type !== 'card' && type !== 'bankAccount') return null;
  const picture = type === 'card' ? cardLogos[card?.type ?? ''] : bankAccountLogos[bankAccount?.type ?? ''];
  if (!picture) return <MaterialIconPrimary name={type === 'card' ? 'credit-card' : 'account-balance'} size={size} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 50 50">
      {picture}
    </Svg>
  );
}

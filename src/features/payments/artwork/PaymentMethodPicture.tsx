import Svg from 'react-native-svg';
import type { PaymentMethod } from '@/data/records/paymentMethod';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { bankAccountPictures, cardPictures } from './pictures';

interface PaymentMethodPictureProps {
  paymentMethod: Pick<PaymentMethod, 'bankAccount' | 'card'> & { type?: string };
  size: number;
}

/** The mark of a card's brand or of a bank account's scheme, as tall and wide as `size`. */
export function PaymentMethodPicture({ paymentMethod, size }: PaymentMethodPictureProps) {
  const { bankAccount, card, type } = paymentMethod;
  if (type !== 'card' && type !== 'bankAccount') return null;
  const picture = type === 'card' ? cardPictures[card?.type ?? ''] : bankAccountPictures[bankAccount?.type ?? ''];
  if (!picture) return <MaterialIconPrimary name={type === 'card' ? 'credit-card' : 'account-balance'} size={size} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 50 50">
      {picture}
    </Svg>
  );
}

import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import type { Payable } from './usePayment';
import type { Purchase } from './usePurchase';
import type { Quote } from './useQuote';

interface ButtonPayProps<Item extends Payable> {
  label: string;
  quote: Quote;
  purchase: Purchase<Item>;
  /** Set if the form is incomplete, or the selected payment method doesn't cover the price. */
  isDisabled?: boolean;
  /** Validates the form before the purchase is sent. */
  check?: () => boolean;
}

/** Button below every checkout form. Pays with the selected payment method. */
export function ButtonPay<Item extends Payable>({
  label,
  quote: { paymentMethod },
  purchase: { isPaying, pay },
  isDisabled = false,
  check = () => true,
}: ButtonPayProps<Item>) {
  return (
    <ButtonBigWrapperWithPadding8>
      <ButtonBigPrimary
        label={label}
        isLoading={isPaying}
        isDisabled={!paymentMethod || isDisabled || isPaying}
        onTap={() => paymentMethod && check() && pay(paymentMethod)}
      />
    </ButtonBigWrapperWithPadding8>
  );
}

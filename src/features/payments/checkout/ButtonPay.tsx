import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapperWithPadding8 } from '@/ui/buttons/ButtonBigWrapperWithPadding8';
import type { Payable } from './usePayment';
import type { Purchase } from './usePurchase';
import type { Quote } from './useQuote';

interface ButtonPayProps<Item extends Payable> {
  label: string;
  quote: Quote;
  purchase: Purchase<Item>;
  /** The form isn't complete, or the chosen way to pay doesn't cover the price. */
  isDisabled?: boolean;
  /** Looks at the form before anything is sent. */
  check?: () => boolean;
}

/** Below the form of every paid screen: pays in the chosen way. */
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

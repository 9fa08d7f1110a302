import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { CREDITS_EMOJI } from '@/data/money/prices';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';

interface BookingPriceInputProps extends ComponentProps<typeof SectionGroupInput> {
  /** Currency code, or the emoji for credits. */
  currency: string;
}

/** Field in which admins enter the price of a booking. */
export function BookingPriceInput({ currency, textError, ...input }: BookingPriceInputProps) {
  const intl = useIntl();
  const isCredits = currency === CREDITS_EMOJI;
  return (
    <SectionGroupInput
      {...input}
      iconLeftNameAndroid={isCredits ? 'grade' : undefined}
      type="number"
      label={intl.formatMessage(
        { id: 'suite-modal-organization-bookings-booking-create-price', defaultMessage: 'Price, {currency}' },
        { currency },
      )}
      textError={
        textError ??
        (isCredits
          ? intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' })
          : intl.formatMessage({ defaultMessage: 'Type a valid amount.' }))
      }
    />
  );
}

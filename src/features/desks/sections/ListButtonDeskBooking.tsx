import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/money/prices';
import type { DeskBooking } from '@/data/records/deskBooking';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { ButtonDeskBooking, type ButtonDeskBookingProps } from './ButtonDeskBooking';

interface ListButtonDeskBookingProps extends Partial<ButtonDeskBookingProps> {
  deskBooking: DeskBooking;
}

/** List item of a desk booking, with the desk's image and the price. Opens the booking. */
export function ListButtonDeskBooking({ deskBooking, ...props }: ListButtonDeskBookingProps) {
  const intl = useIntl();
  return (
    <ButtonDeskBooking
      {...deskBooking}
      {...useRowImageProps(deskBooking.desk?.coverUrl)}
      value={getPaymentPrice({ ...deskBooking, intl })}
      href={getPageLink('/suite/organizations/:organizationId/desks/booking/:deskBookingId', {
        organizationId: deskBooking.organizationRef,
        deskBookingId: deskBooking.id,
      })}
      {...props}
    />
  );
}

import { useIntl } from 'react-intl';
import { getPaymentPrice } from '@/data/money/prices';
import type { DeskBooking } from '@/data/records/deskBooking';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useRowImageProps } from '@/ui/rows/useRowImageProps';
import { ButtonDeskBooking, type ButtonDeskBookingProps } from './ButtonDeskBooking';

interface ListButtonDeskBookingProps extends Partial<ButtonDeskBookingProps> {
  deskBooking: DeskBooking;
}

/** A desk booking in a list of many, with the desk's picture and the price. It leads to the booking's page. */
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

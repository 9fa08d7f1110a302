import { useIntl } from 'react-intl';
import type { DeskBooking } from '@/data/records/deskBooking';
import { displayResourceLocation, displaySeatsLabel } from '@/data/records/resources';
import { ButtonBooking, type ButtonBookingProps } from '@/ui/rows/ButtonBooking';

export interface ButtonDeskBookingProps
  extends Omit<ButtonBookingProps, 'line1Text' | 'line2Text' | 'timezoneId'>,
    Pick<DeskBooking, 'desk' | 'seats'> {}

export function ButtonDeskBooking({ desk, seats, ...props }: ButtonDeskBookingProps) {
  const intl = useIntl();
  return (
    <ButtonBooking
      {...props}
      line1Text={displaySeatsLabel({ intl, seats })}
      line2Text={displayResourceLocation(desk)}
      timezoneId={desk?.organization?.timezoneId}
    />
  );
}

import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { User } from '@/data/records/user';
import { formatUserName } from '@/data/texts/names';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ButtonPerson } from './ButtonPerson';

interface SectionBookingPeopleProps {
  booking: { membershipRefOwner?: string; userCreator?: User; userOwner?: User };
  /** List items of the attendees. */
  children?: ReactNode;
}

/** Shows the booker. Admins also see who has created the booking for them. */
export function SectionBookingPeople({ booking, children }: SectionBookingPeopleProps) {
  const { membershipRefOwner, userCreator, userOwner } = booking;
  const intl = useIntl();
  const { isAdmin } = useOrganizationContext();
  if (!userOwner) return null;
  // Undefined if the creator has deleted their account.
  const creator = userCreator?.id !== userOwner.id && formatUserName(userCreator);
  return (
    <SectionGroup
      header={intl.formatMessage({
        id: 'suite-modal-organization-bookings-booking-create-section-people',
        defaultMessage: 'People',
      })}
      footer={
        isAdmin &&
        creator &&
        intl.formatMessage({ defaultMessage: 'Created by {userCreator}.' }, { userCreator: creator })
      }
    >
      <ButtonPerson user={userOwner} membershipId={membershipRefOwner} />
      {children}
    </SectionGroup>
  );
}

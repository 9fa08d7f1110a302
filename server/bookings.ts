import type { DeskBooking } from '@/data/records/deskBooking';
import type { RoomBooking } from '@/data/records/roomBooking';
import { type Asking, isAdministrator } from './access';
import { isNamed, presentPerson, presentUser } from './people';

export const isPrivyTo = (asking: Asking, { userRefOwner, organizationRef }: RoomBooking | DeskBooking) =>
  userRefOwner === asking.viewer?.userRef || isAdministrator(asking, organizationRef);

/** Others see of a booking what its owner shows them; its note is between the owner and the administrators. */
export function presentBooking<Booking extends RoomBooking | DeskBooking>(asking: Asking, booking: Booking) {
  const { memo, userRefOwner, userCreator, userDeletedBy, paymentType, transaction, billItem, ...open } = booking;
  const { organizationRef } = booking;
  const owner = presentPerson(asking, organizationRef, userRefOwner);
  const isPrivy = isPrivyTo(asking, booking);
  return {
    ...open,
    ...(isPrivy && {
      memo,
      paymentType,
      transaction,
      billItem,
      userCreator: presentUser(asking, userCreator?.id),
      userDeletedBy: presentUser(asking, userDeletedBy?.id),
      membershipRefDeletedBy: presentPerson(asking, organizationRef, userDeletedBy?.id)?.membershipRef,
    }),
    ...(owner &&
      (isPrivy || isNamed(asking, owner.user)) && {
        userRefOwner,
        userOwner: owner.user,
        membershipRefOwner: owner.membershipRef,
      }),
  };
}

import { useIntl } from 'react-intl';
import { formatTime, getDateTimeConfig, getTimeConfig } from '@/data/helpers/dateFormats';
import { formatInterval } from '@/data/helpers/intervals';
import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import { displayResourceLocation } from '@/data/helpers/resources';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { Membership, NetworkMember } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useSelectorUserRef } from '@/data/selectors/user';
import { CancelNotice } from '@/features/bookings/sections/CancelNotice';
import { SectionPaymentDetails } from '@/features/payments/sections/SectionPaymentDetails';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { ButtonFullDynamicAndroid } from '@/ui/rows/ButtonFullDynamicAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';
import { getUserHasRoomBookingPrivateInfoPermission } from '../rules/permissions';
import { SectionBookingPeople } from './SectionBookingPeople';

interface BookingDetailsProps {
  booking: RoomBooking;
  membership: Membership | NetworkMember | undefined;
  organization: Organization;
  /** Leads to the gateway's page where the booking still has to be paid. */
  onPaymentComplete?: () => void;
}

/** All that the viewer may know of a booking. */
export function BookingDetails({ booking, membership, organization, onPaymentComplete }: BookingDetailsProps) {
  const { dateEnd, dateStart, deleteDate, gcalEventLink, isGCalImported, memo, room, title, userOwner } = booking;
  const { timezoneId } = organization;
  const intl = useIntl();
  const userRef = useSelectorUserRef();
  const isPrivy = getUserHasRoomBookingPrivateInfoPermission({ membership, roomBooking: booking, userRef });
  const isCheckInAwaited = booking.isCheckInRequired && !booking.isCheckedIn && !deleteDate;

  return (
    <>
      <SectionGroup>
        <ButtonFullDynamicAndroid
          renderIconLeft={() => <MaterialIconOnSurfaceVariant name="event" size={24} />}
          line1Text={isStringTrimmedEmpty(title) ? intl.formatMessage({ defaultMessage: 'No Title' }) : title}
          line2Text={displayResourceLocation(room)}
          line3Text={formatInterval(
            intl.formatDate(dateStart, getDateTimeConfig(timezoneId)),
            formatTime(intl, dateEnd, getTimeConfig(timezoneId)),
          )}
        />
        {isPrivy && !isStringTrimmedEmpty(memo) && (
          <TextUniversalRichMedium iconLeftNameAndroid="notes">{memo}</TextUniversalRichMedium>
        )}
      </SectionGroup>

      {userOwner && <SectionBookingPeople booking={booking} membership={membership} />}

      {isGCalImported && (
        <SectionGroup
          footer={intl.formatMessage({
            defaultMessage: 'This booking was created by Google Calendar and can only be managed from there.',
          })}
        >
          {gcalEventLink && /^https?:/i.test(gcalEventLink) && (
            <ButtonsRowColumn>
              <ButtonFullListItem
                typeAndroid="outlined"
                label={intl.formatMessage({ defaultMessage: 'Google Calendar Booking' })}
                onTap={() => openURLEmbedded(gcalEventLink)}
              />
            </ButtonsRowColumn>
          )}
        </SectionGroup>
      )}

      {!isGCalImported && isPrivy && (
        <>
          <SectionPaymentDetails
            billItem={booking.billItem}
            paymentType={booking.paymentType}
            transaction={booking.transaction}
            footer={
              transactionMoneyStatusIsPending(booking.transaction)
                ? intl.formatMessage({
                    defaultMessage:
                      'The booking is pending and will be deleted in 15 minutes if the payment is not completed.',
                  })
                : undefined
            }
          />
          {onPaymentComplete && (
            <SectionGroup>
              <ButtonsRowColumn>
                <ButtonFullListItem
                  label={intl.formatMessage({ defaultMessage: 'Complete Payment' })}
                  onTap={onPaymentComplete}
                />
              </ButtonsRowColumn>
            </SectionGroup>
          )}
          {isCheckInAwaited && (
            <SectionGroup
              footer={intl.formatMessage({
                defaultMessage:
                  'This booking requires a check in via the room display at the door. If nobody checks in, the booking will auto-cancel after a few minutes to free up space.',
              })}
            />
          )}
        </>
      )}

      {deleteDate && <SectionGroup footer={<CancelNotice kind="booking" record={booking} />} />}
    </>
  );
}

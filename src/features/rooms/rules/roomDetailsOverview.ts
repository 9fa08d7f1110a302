import type { IntlShape } from 'react-intl';
import { hasMembershipInNetwork, isMembershipRoleTypeAdmin } from '@/data/access/access';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import {
  CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES,
  ROOM_PREPARATION_MINUTES_ZERO_MINUTES,
} from '@/data/records/roomIntervals';
import { formatCompanies } from '@/data/selectors/companies';
import { join } from '@/data/texts/texts';
import { getRoomBookingRefundThresholdOverview } from './refundPolicy';
import {
  getRoomBookingAutoReleaseTimeIntervalLabel,
  getRoomBookingCheckInTimeIntervalLabel,
  getRoomBookingTimeLabel,
  getRoomPreparationTimeIntervalLabel,
} from './roomLabels';
import { getRoomBookingPriceSentence, isRoomFree } from './roomPrices';

/** Returns the booking rules of a room as a list, with one sentence per line. */
export function getRoomDetailsOverview({
  intl,
  membership,
  organization,
  room,
}: {
  intl: IntlShape;
  membership: Partial<Membership> | undefined;
  organization: Organization;
  room: Room;
}): string {
  const minimum = getRoomBookingTimeLabel(intl, room.minimumTime);
  const maximum = getRoomBookingTimeLabel(intl, room.maximumTime);
  const { creditsEnabled, currencyCode, taxEnabled, taxIsInclusive, taxRate } = organization;
  // Guests have no credits.
  const isForCredits = creditsEnabled && room.isCreditsEnabled && hasMembershipInNetwork(membership?.roleType);
  const price = getRoomBookingPriceSentence({
    intl,
    minimumTime: room.minimumTime,
    price: {
      currencyCode,
      creditsUnitAmount: isForCredits ? (room.creditsPriceDiscounted ?? 0) : undefined,
      moneyUnitAmount: room.isMoneyEnabled ? (room.moneyPriceDiscounted ?? 0) : undefined,
      taxRate: taxEnabled ? taxRate : undefined,
      taxIsInclusive,
    },
  });

  const { bookingRefundThreshold } = room;
  const isFree = isRoomFree(room, organization);

  return join(
    [
      minimum && intl.formatMessage({ defaultMessage: '- Minimum booking time is {duration}.' }, { duration: minimum }),
      maximum &&
        intl.formatMessage(
          {
            id: 'suite-page-organization-bookings-property-details-overview-max-booking-time',
            defaultMessage: '- Maximum booking time is {duration}.',
          },
          { duration: maximum },
        ),
      getRoomPreparationTimeOverview({ intl, room }),
      getSeatsOverview({ intl, room }),
      ...(isFree
        ? getRoomAutoReleaseOverview({ intl, room })
        : [price, getRoomBookingRefundThresholdOverview({ bookingRefundThreshold, intl })].map(formatListItem)),
      isMembershipRoleTypeAdmin(membership?.roleType) && formatListItem(getCompaniesOverview({ intl, room })),
    ],
    '\n',
  );
}

const formatListItem = (sentence: string | undefined) => sentence && `- ${sentence}`;

interface RoomOverviewOptions {
  intl: IntlShape;
  room: Room;
}

function getSeatsOverview({ intl, room: { numberOfSeats } }: RoomOverviewOptions): string | undefined {
  if (typeof numberOfSeats !== 'number') return undefined;
  return numberOfSeats === 1
    ? intl.formatMessage({ defaultMessage: '- This room can fit one person.' })
    : intl.formatMessage({ defaultMessage: '- This room can fit up to {numberOfSeats} people.' }, { numberOfSeats });
}

function getRoomPreparationTimeOverview({ intl, room }: RoomOverviewOptions): string | undefined {
  if (room.preparationMinutes === ROOM_PREPARATION_MINUTES_ZERO_MINUTES) return undefined;
  const preparationMinutes = getRoomPreparationTimeIntervalLabel(intl, room.preparationMinutes);
  return (
    preparationMinutes &&
    intl.formatMessage(
      { defaultMessage: '- Preparation time between bookings is {preparationMinutes}.' },
      { preparationMinutes },
    )
  );
}

/** Describes when free bookings are cancelled if nobody checks in, and when check-in starts. */
function getRoomAutoReleaseOverview({ intl, room }: RoomOverviewOptions): (string | undefined)[] {
  if (!room.bookingAutoReleaseEnabled) return [];
  const interval = getRoomBookingAutoReleaseTimeIntervalLabel(intl, room.bookingAutoReleaseInterval);
  const checkInInterval = getRoomBookingCheckInTimeIntervalLabel(intl, room.bookingCheckInInterval);
  return [
    interval &&
      formatListItem(
        intl.formatMessage(
          { defaultMessage: 'If nobody checks in, bookings auto-cancel after {interval}.' },
          { interval },
        ),
      ),
    room.bookingCheckInInterval === CHECK_IN_INTERVAL_TYPE_ZERO_MINUTES
      ? formatListItem(intl.formatMessage({ defaultMessage: 'Check in starts when booking starts.' }))
      : checkInInterval &&
        intl.formatMessage(
          { defaultMessage: '- Check in starts {interval} before a booking.' },
          { interval: checkInInterval },
        ),
  ];
}

function getCompaniesOverview({ intl, room }: RoomOverviewOptions): string | undefined {
  if (!room.companies?.length) return undefined;
  return intl.formatMessage(
    { defaultMessage: 'The room is assigned to {companies}.' },
    { companies: formatCompanies(intl, room.companies) },
  );
}

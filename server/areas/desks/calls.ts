import { EXCEPTION_DESK_NOT_FOUND } from '@/data/api/exceptions';
import { DESK_TYPES_ARRAY, type Desk } from '@/data/records/desk';
import { findBuyer, findOrganization } from '../../access';
import type { Area } from '../../api';
import { callOff } from '../../cancellations';
import {
  type Checks,
  isCount,
  isLevel,
  isOneOf,
  isQuantity,
  isSwitch,
  isText,
  isTitle,
  orNull,
  readFields,
} from '../../fields';
import { isAhead } from '../../history';
import { keepLocationRecords } from '../../locationRecords';
import { quote } from '../../money/quotes';
import { isCurrent } from '../../records';
import { presentHolders } from '../../resources';
import { readSeats } from '../deskBookings/rules';
import { findDesk, isDeskVisible } from './access';
import { presentDesk } from './present';
import { getDeskOffer } from './prices';

const checks: Checks<Desk> = {
  title: isTitle,
  type: isOneOf(DESK_TYPES_ARRAY),
  description: isText,
  seats: isQuantity,
  imageKey: isText,
  isCreditsEnabled: isSwitch,
  isMoneyEnabled: isSwitch,
  isDayPassesEnabled: isSwitch,
  creditsPrice: orNull(isCount),
  moneyPrice: orNull(isCount),
  visibilityType: isLevel,
  kisiGroupRef: orNull(isCount),
  saltoksAccessGroupRef: isText,
};

export const calls: Area = (api) => {
  const { get, open } = api;

  keepLocationRecords<Desk>(api, '/desks/v1.1', {
    name: 'desk',
    getRecords: ({ desks }) => desks,
    goneType: EXCEPTION_DESK_NOT_FOUND,
    read: (sent) => readFields(sent, checks),
    isVisible: isDeskVisible,
    present: presentDesk,
    onDelete: (call, { id }) => {
      for (const booking of call.data.deskBookings)
        if (booking.deskRef === id && isCurrent(booking) && isAhead(booking.endDate)) callOff(call, booking);
    },
  });

  open.get('/desks/v1.1', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      desks: call.data.desks
        .filter((desk) => desk.organizationRef === organization.id && isDeskVisible(call, desk))
        .map((desk) => presentDesk(call, desk)),
    };
  });

  open.get('/desks/v1.1/:deskId', (call) => {
    const { data, parameters, viewer } = call;
    const desk = findDesk(call, parameters.deskId);
    const isBooked = data.deskBookings.some(
      ({ deskRef, userRefOwner }) => deskRef === desk.id && userRefOwner === viewer?.userRef,
    );
    if (isBooked || isDeskVisible(call, desk)) return { desk: presentDesk(call, desk) };
    // Enough for the app to tell whether signing in would help.
    const { id, organizationRef, visibilityType } = desk;
    const companies = presentHolders(call, desk).map((company) => ({ id: company.id }));
    return { desk: { id, organizationRef, visibilityType, companies } };
  });

  get('/desks/v1.1/:deskId/payment_methods', (call) => {
    const { parameters, query } = call;
    const desk = findDesk(call, parameters.deskId);
    const userRef = findBuyer(call, desk.organizationRef, query.userRef);
    return quote(call, getDeskOffer(call, desk, userRef, readSeats(Number(query.seats))));
  });
};

import type { Area } from '../api';
import { auth } from './auth';
import { badges } from './badges';
import { benefits } from './benefits';
import { companies } from './companies';
import { desks } from './desks';
import { doors } from './doors';
import { events } from './events';
import { membershipRequests } from './membershipRequests';
import { memberships } from './memberships';
import { network } from './network';
import { organizations } from './organizations';
import { roomBookings } from './roomBookings';
import { rooms } from './rooms';
import { settings } from './settings';
import { shop } from './shop';
import { subscriptions } from './subscriptions';
import { uploads } from './uploads';
import { widgets } from './widgets';

/** Every area of the API. A new one is a module beside this file and a line here. */
export const areas: Area[] = [
  auth,
  badges,
  benefits,
  companies,
  desks,
  doors,
  events,
  membershipRequests,
  memberships,
  network,
  organizations,
  roomBookings,
  rooms,
  settings,
  shop,
  subscriptions,
  uploads,
  widgets,
];

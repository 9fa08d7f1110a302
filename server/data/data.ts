import type { Badge } from '@/data/records/badge';
import type { Benefit } from '@/data/records/benefit';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import type { BenefitCategory } from '@/data/records/benefitCategory';
import type { Bill } from '@/data/records/bill';
import type { Company } from '@/data/records/company';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { KisiGroup } from '@/data/records/kisiGroup';
import type { KisiLock } from '@/data/records/kisiLock';
import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { Network } from '@/data/records/network';
import type { Order } from '@/data/records/order';
import type { Organization } from '@/data/records/organization';
import type { Plan } from '@/data/records/plan';
import type { Product } from '@/data/records/product';
import type { ProductCategory } from '@/data/records/productCategory';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import type { SaltoksAccessGroup } from '@/data/records/saltoksAccessGroup';
import type { Settings } from '@/data/records/settings';
import type { Transaction } from '@/data/records/transaction';
import type { User } from '@/data/records/user';
import type { Visit } from '@/data/records/visit';
import type { WidgetItem } from '@/data/records/widgetItem';
import { ownOrigin } from '../ownOrigin';

/** A person with everything that only they may read. */
export interface Account extends Settings {
  userRef: string;
  email: string;
  user: User;
}

export interface Session {
  id: string;
  userRef: string;
  /** What the app last said about itself. */
  device?: Record<string, unknown>;
}

/** A mail that the server would send. */
export interface Mail {
  to: string;
  subject: string;
  text: string;
  date: string;
  /** What people look for in the mail. */
  code?: string;
  link?: string;
}

/** A payment that a gateway is to take, and what follows from it. */
export interface GatewayPayment {
  title: string;
  /** The one on the record of what was bought. */
  transaction: Transaction;
  endDate: number;
  onPaid?: () => void;
  onFailed: () => void;
}

/** A door, and where it is. */
export interface Lock extends KisiLock {
  position?: { latitude: number; longitude: number };
}

/**
 * Everything that one server knows. Records refer to each other by id here; `server/present.ts` puts the records
 * that they refer to inside them for the answers.
 */
export interface Data {
  network: Network;
  /** Older builds of the app are asked to update. */
  minimumVersionCode: number;
  organizations: Organization[];
  accounts: Account[];
  memberships: Membership[];
  membershipRequests: (MembershipRequest & { userRefCreator: string })[];
  companies: Company[];
  plans: Plan[];
  badges: (Badge & { userRef: string })[];
  rooms: Room[];
  roomBookings: (RoomBooking & { userRefOwner: string })[];
  desks: Desk[];
  deskBookings: (DeskBooking & { userRefOwner: string })[];
  events: Event[];
  eventUsers: EventUser[];
  productCategories: ProductCategory[];
  products: Product[];
  orders: (Order & { userRef: string; serviceRef: string; serviceOptionRef?: string })[];
  benefitCategories: BenefitCategory[];
  benefits: Benefit[];
  benefitApplications: BenefitApplication[];
  bills: Bill[];
  visits: Visit[];
  locks: Lock[];
  kisiGroups: (KisiGroup & { organizationRef: string })[];
  saltoksAccessGroups: (SaltoksAccessGroup & { organizationRef: string })[];
  /** Cards that people keep for the next payment. */
  paymentMethods: { id: string; userRef: string; type: string; label: string; company?: { title: string } }[];
  /** By the id of their request, which is that of their transaction too. */
  gatewayPayments: Map<string, GatewayPayment>;
  /** What the network's owner has to set up yet. */
  notices: WidgetItem[];

  /** Pictures and other files by their key. */
  files: Map<string, { type: string; content: Buffer }>;
  mails: Mail[];
  /** Called with every new mail. */
  onMail?: (mail: Mail) => void;

  sessions: Session[];
  codes: { email: string; userRef?: string; code: string; failures: number; endDate: number }[];
  tokens: { token: string; purpose: TokenPurpose; subject: string; endDate: number }[];
  uploads: { key: string; signature: string; type: string; endDate: number }[];
}

/** Signs in by a link, opens a web page signed in, or opens a socket. */
export type TokenPurpose = 'signIn' | 'website' | 'socket';

export function createEmptyData(): Data {
  return {
    network: {
      id: 'network-1',
      userRef: '',
      title: 'Harbor Workspaces',
      domain: ownOrigin,
      subdomain: 'harbor',
      chatsEnabled: true,
    },
    minimumVersionCode: 1,
    organizations: [],
    accounts: [],
    memberships: [],
    membershipRequests: [],
    companies: [],
    plans: [],
    badges: [],
    rooms: [],
    roomBookings: [],
    desks: [],
    deskBookings: [],
    events: [],
    eventUsers: [],
    productCategories: [],
    products: [],
    orders: [],
    benefitCategories: [],
    benefits: [],
    benefitApplications: [],
    bills: [],
    visits: [],
    locks: [],
    kisiGroups: [],
    saltoksAccessGroups: [],
    paymentMethods: [],
    gatewayPayments: new Map(),
    notices: [],
    files: new Map(),
    mails: [],
    sessions: [],
    codes: [],
    tokens: [],
    uploads: [],
  };
}

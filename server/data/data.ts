import type { Network } from '@/data/records/network';
import type { PushPayload } from '@/data/records/pushPayload';
import type { Transaction } from '@/data/records/transaction';
import type { DownloadedFile } from '../downloadedFile';

/** Whose something is at a location: a company's, or else a person's. */
export interface Owner {
  organizationRef: string;
  companyRef?: string;
  userRef?: string;
}

/** Somebody's time with the app, from signing in to signing out. */
export interface Session {
  id: string;
  userRef: string;
  /** What the app last said about itself. */
  device?: Record<string, unknown>;
  /** Where pushes for this person reach the phone; nobody gets any once the session has ended. */
  deviceToken?: string;
}

/** What the push service would bring to a phone. */
export interface Push {
  deviceToken: string;
  title: string;
  body: string;
  payload: Partial<PushPayload>;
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
  files?: MailedFile[];
}

/** Written once somebody opens it. */
export interface MailedFile {
  id: string;
  name: string;
  write: () => Promise<DownloadedFile>;
}

/** A payment that a gateway is to take, and what follows from it. */
export interface GatewayPayment {
  title: string;
  /** The one on the record of what was bought. */
  transaction: Transaction;
  endDate: number;
  paymentType: string;
  /** Who pays. Some gateways keep the card for them. */
  owner: Owner;
  /** Is told the card, if the gateway keeps it. */
  onPaid?: (card: Data['paymentMethods'][number] | undefined) => void;
  onFailed: () => void;
}

/**
 * Everything that one server knows. Each area adds its own lists to this in its `data.ts`. Records refer to each other
 * by id; the answers carry the records inside that they refer to.
 */
export interface Data {
  network: Network;
  /** Older builds of the app are asked to update. */
  minimumVersionCode: number;
  /** Whoever buys a plan in the middle of its period pays for the rest to the second, and not for whole days. */
  isProratedBySecond?: boolean;
  /** By the id of their request, which is that of their transaction too. */
  gatewayPayments: Map<string, GatewayPayment>;

  /** Pictures and other files by their key. */
  files: Map<string, StoredFile>;
  mails: Mail[];
  pushes: Push[];

  sessions: Session[];
  codes: { email: string; userRef?: string; code: string; failures: number; endDate: number }[];
  tokens: { token: string; purpose: TokenPurpose; subject: string; endDate: number }[];
  uploads: (Omit<StoredFile, 'content'> & { key: string; signature: string; endDate: number })[];
}

export interface StoredFile {
  type: string;
  /** Of pictures and videos, in pixels. */
  width?: number;
  height?: number;
  /** Who has uploaded it. */
  userRef?: string;
  content: Buffer;
}

/** Signs in by a link, opens a web page signed in, opens a socket, or connects an outside service. */
export type TokenPurpose = 'signIn' | 'website' | 'socket' | 'service';

/** Keeps a drawn picture, or another file, as if somebody had uploaded it, and tells its address. */
export type AddPicture = (key: string, picture: string | StoredFile, userRef?: string) => string;

/** Makes the records with which an area starts. */

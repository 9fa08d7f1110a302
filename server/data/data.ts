import type { Network } from '@/data/records/network';
import type { PushPayload } from '@/data/records/pushPayload';
import type { Transaction } from '@/data/records/transaction';
import type { DownloadedFile } from '../downloadedFile';

/** The owner of a record at a location: a company, or else a user. */
export interface Owner {
  organizationRef: string;
  companyRef?: string;
  userRef?: string;
}

/** A device on which a user is signed in. */
export interface Session {
  id: string;
  userRef: string;
  /** App version, platform and language, as last sent by the app. */
  device?: Record<string, unknown>;
  /** Token for push notifications, which the device receives until it is signed out. */
  deviceToken?: string;
}

/** A push notification that the server would send. */
export interface Push {
  deviceToken: string;
  title: string;
  body: string;
  payload: Partial<PushPayload>;
}

/** An email that the server would send. */
export interface Mail {
  to: string;
  subject: string;
  text: string;
  date: string;
  /** Code to sign in, or to confirm a new email address. */
  code?: string;
  link?: string;
  files?: EmailAttachment[];
}

/** An attachment. Its content is only created when a user opens it. */
export interface EmailAttachment {
  id: string;
  name: string;
  write: () => Promise<DownloadedFile>;
}

/** A payment at a gateway that isn't completed yet. */
export interface GatewayPayment {
  title: string;
  /** The transaction of the purchased record. */
  transaction: Transaction;
  endDate: number;
  paymentType: string;
  /** The payer. Some gateways save their card for later payments. */
  owner: Owner;
  /** Called with the card if the gateway saves it. */
  onPaid?: (card: Data['paymentMethods'][number] | undefined) => void;
  onFailed: () => void;
}

/**
 * All data of a server. Each area adds its own lists in its `data.ts`. Records refer to each other by id, whereas
 * responses contain the referenced records.
 */
export interface Data {
  network: Network;
  /** Builds of the app below this version ask the user to update. */
  minimumVersionCode: number;
  /** Prorates the first period of a plan by the second instead of by whole days. */
  isProratedBySecond?: boolean;
  /** Pending payments by the id of their payment request, which is also the id of the transaction. */
  gatewayPayments: Map<string, GatewayPayment>;

  /** Images and other files by their key. */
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
  /** In pixels, for images and videos. */
  width?: number;
  height?: number;
  /** The user who uploaded the file. */
  userRef?: string;
  content: Buffer;
}

/** For sign-in links, web pages that open signed in, WebSockets, and connecting integrations. */
export type TokenPurpose = 'signIn' | 'website' | 'socket' | 'service';

/** Stores a generated image or another file like an upload. Returns its URL. */
export type AddPicture = (key: string, picture: string | StoredFile, userRef?: string) => string;

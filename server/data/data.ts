import type { Network } from '@/data/records/network';
import type { Organization } from '@/data/records/organization';
import type { Settings } from '@/data/records/settings';
import type { User } from '@/data/records/user';

/** A person with everything that only they may read. */
export interface Account extends Settings {
  userRef: string;
  email: string;
  user: User;
}

export interface Session {
  id: string;
  userRef: string;
}

/** Everything that one server knows. */
export interface Data {
  network: Network;
  /** Older builds of the app are asked to update. */
  minimumVersionCode: number;
  organizations: Organization[];
  accounts: Account[];
  sessions: Session[];
}

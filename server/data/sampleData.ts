import { ownOrigin } from '../ownOrigin';
import type { Data } from './data';

/** A network as a newcomer finds it. */
export function createSampleData(): Data {
  return {
    network: {
      id: 'network-1',
      userRef: 'user-anna',
      title: 'Harbor Workspaces',
      domain: ownOrigin,
      subdomain: 'harbor',
      chatsEnabled: true,
    },
    minimumVersionCode: 1,
    organizations: [],
    accounts: [],
    sessions: [],
  };
}

import { MaterialIconPrimary } from './MaterialIconPrimary';

/** For lists of requests where nobody waits. */
export const IconNoRequests = () => <MaterialIconPrimary name="emoji-people" size={60} />;

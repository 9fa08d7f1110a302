import { MaterialIconPrimary } from './MaterialIconPrimary';

/** Shown when a list of requests is empty. */
export const IconNoRequests = () => <MaterialIconPrimary name="emoji-people" size={60} />;

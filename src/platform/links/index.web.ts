import type { Links } from './types';

/** In the browser a link into the app is an address of the page itself. */
export const linkRoot: Links['linkRoot'] = `${window.location.origin}/`;

export const getInitialLink: Links['getInitialLink'] = async () => window.location.href;

/** A link followed in the browser loads the page anew. */
export const subscribeToLinks: Links['subscribeToLinks'] = () => () => undefined;

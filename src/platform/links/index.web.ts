import type { Links } from './types';

/** In a browser, deep links are URLs of the page. */
export const appLinkPrefix: Links['appLinkPrefix'] = `${window.location.origin}/`;

export const getInitialLink: Links['getInitialLink'] = async () => window.location.href;

/** Does nothing: opening a link reloads the page. */
export const subscribeToLinks: Links['subscribeToLinks'] = () => () => undefined;

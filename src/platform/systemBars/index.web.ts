import type { SystemBars } from './types';

const noop = () => undefined;

/** Enters full screen, which browsers only allow right after a tap. */
export const hideSystemBars: SystemBars['hideSystemBars'] = () => {
  document.documentElement.requestFullscreen?.().catch(noop);
};

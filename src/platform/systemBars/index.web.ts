import type { SystemBars } from './types';

const ignore = () => undefined;

/** Enters full screen, which browsers only allow right after a tap. */
export const hideSystemBars: SystemBars['hideSystemBars'] = () => {
  document.documentElement.requestFullscreen?.().catch(ignore);
};

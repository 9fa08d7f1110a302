import type { SystemBars } from './types';

const ignore = () => undefined;

/** Browsers fill the screen only right after a tap. */
export const hideSystemBars: SystemBars['hideSystemBars'] = () => {
  document.documentElement.requestFullscreen?.().catch(ignore);
};

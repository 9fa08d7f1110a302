import { createContext } from 'react';

/** Tabs that are out of view are drawn, too: what they show is nobody's news. */
export const IsTabInViewContext = createContext(true);

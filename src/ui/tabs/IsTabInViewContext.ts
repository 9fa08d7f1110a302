import { createContext } from 'react';

/**
 * Whether the current tab is visible. Hidden tabs are rendered, too, but screen readers must not announce their
 * messages.
 */
export const IsTabInViewContext = createContext(true);

import { createContext } from 'react';

/** Whether a page may show what is stored before the server has answered. One that failed to draw it asks first. */
export const IsStoredDataTrustedContext = createContext(true);

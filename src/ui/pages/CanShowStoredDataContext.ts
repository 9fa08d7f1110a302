import { createContext } from 'react';

/**
 * Whether a page may show stored records before the server has responded. False after a page has failed to render,
 * because the stored data may be the reason.
 */
export const CanShowStoredDataContext = createContext(true);

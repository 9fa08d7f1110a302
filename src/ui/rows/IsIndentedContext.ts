import { createContext, useContext } from 'react';

/**
 * Whether elements without a left icon leave room for one, so that all texts, fields and buttons of a section are
 * aligned. Set by `SectionGroup`.
 */
export const IsIndentedContext = createContext(false);

export const useIsIndented = () => useContext(IsIndentedContext);

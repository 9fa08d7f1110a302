import { createContext, useContext } from 'react';

/**
 * Whether what has no left icon leaves its place free, so that all texts, fields and buttons of a section line up.
 * A `SectionGroup` says so for everything in it.
 */
export const IsIndentedContext = createContext(false);

export const useIsIndented = () => useContext(IsIndentedContext);

import { createContext } from 'react';
import type { SectionLoadState } from './SectionLoadStatus';

/** The request for the records that a search screen filters. */
export const SearchLoadContext = createContext<SectionLoadState | undefined>(undefined);

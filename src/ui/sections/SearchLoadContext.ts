import { createContext } from 'react';
import type { PartLoadState } from './PartLoad';

/** The request for the records that a search screen filters. */
export const SearchLoadContext = createContext<PartLoadState | undefined>(undefined);

import { createContext } from 'react';

/** The post whose film plays: one at a time. */
export const PlayingActivityContext = createContext<string | undefined>(undefined);

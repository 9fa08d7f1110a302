import { createContext } from 'react';

/** What a row is about. Its icon buttons say so to people who listen, as other rows have the same ones. */
export const RowLabelContext = createContext<string | undefined>(undefined);

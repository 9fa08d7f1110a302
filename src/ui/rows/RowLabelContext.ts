import { createContext } from 'react';

/**
 * Label of the current row. Icon buttons add it to their accessibility label, because other rows have the same buttons.
 */
export const RowLabelContext = createContext<string | undefined>(undefined);

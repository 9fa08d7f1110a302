import { createContext, useContext } from 'react';
import type { ColumnWidths } from '../rules/columns';

/** What the list has in common with each of its rows. */
export const ColumnWidthsContext = createContext<ColumnWidths | undefined>(undefined);

export function useColumnWidths(): ColumnWidths {
  const widths = useContext(ColumnWidthsContext);
  if (!widths) throw new Error('There is no table around this.');
  return widths;
}

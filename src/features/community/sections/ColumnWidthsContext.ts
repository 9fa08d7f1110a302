import { createContext, useContext } from 'react';
import type { ColumnWidths } from '../rules/columns';

/** Column widths of the table, for all of its rows. */
export const ColumnWidthsContext = createContext<ColumnWidths | undefined>(undefined);

export function useColumnWidths(): ColumnWidths {
  const widths = useContext(ColumnWidthsContext);
  if (!widths) throw new Error('useColumnWidths must be used inside a table.');
  return widths;
}

import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { columnTitles, companyNameTitle, getColumns } from '../rules/columns';
import type { SortBy } from '../rules/searchAndSort';
import { useColumnWidths } from './ColumnWidthsContext';
import { TableRow } from './TableRow';
import { TableText } from './TableText';

export interface TableHeaderProps {
  sortBy: SortBy;
  /** Called with the column whose title was tapped. */
  onSortByTap: (column: string) => void;
  areCompanies?: boolean;
  areNonmembers?: boolean;
}

/** The column titles. Tapping one sorts the table. */
export function TableHeader({ sortBy, onSortByTap, areCompanies, areNonmembers }: TableHeaderProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const widths = useColumnWidths();

  return (
    <TableRow>
      {getColumns(widths, areNonmembers).map(({ column, width }) => {
        const isSorted = column === sortBy.column;
        const title = areCompanies && column === 'title' ? companyNameTitle : columnTitles[column];
        return (
          <TouchableRipple
            key={column}
            label={null}
            aria-selected={isSorted}
            onTap={() => onSortByTap(column)}
            style={[styles.cell, column === 'billBalanceTotal' && styles.reversed, { width: `${width}%` }]}
          >
            <TableText styleColor={theme.onSurfaceVariant}>{intl.formatMessage(title)}</TableText>
            {isSorted && (
              <MaterialIconOnSurfaceVariant
                name={sortBy.order === 1 ? 'arrow-downward' : 'arrow-upward'}
                size={14}
                style={styles.arrow}
              />
            )}
          </TouchableRipple>
        );
      })}
    </TableRow>
  );
}

const styles = StyleSheet.create({
  cell: { height: '100%', flexDirection: 'row', alignItems: 'center', padding: 8, overflow: 'hidden' },
  reversed: { flexDirection: 'row-reverse' },
  arrow: { flexShrink: 0 },
});

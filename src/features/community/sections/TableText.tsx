import { Text, type TextProps } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Placeholder for empty cells. */
export const EMPTY_CELL_TEXT = '-';

interface TableTextProps extends TextProps {
  styleColor?: string;
}

/** Text in a table cell, truncated after two lines by default. */
export function TableText({ styleColor, style, ...textProps }: TableTextProps) {
  const styles = useStyles();
  return (
    <Text
      numberOfLines={2}
      {...textProps}
      style={[styles.text, styleColor !== undefined && { color: styleColor }, style]}
    />
  );
}

const useStyles = makeStyles((theme) => ({
  text: { ...fontMaterialStyles.textAppearanceBodyMedium, flexShrink: 1, color: theme.onBackground },
}));

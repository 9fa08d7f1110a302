import { Text, type TextProps } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

/** What a cell says that has nothing to say. */
export const EMPTY_CELL_TEXT = '-';

interface TableTextProps extends TextProps {
  styleColor?: string;
}

/** What a cell says: on two lines, unless it has more to say. */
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

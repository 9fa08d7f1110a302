import { Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface TitleValueLabelProps {
  label?: string;
  value: string | number;
}

/** Large balance or amount with its label above it. */
export function TitleValueLabel({ label, value }: TitleValueLabelProps) {
  const styles = useStyles();
  return (
    <View style={styles.column}>
      {label && <Text style={styles.label}>{label}</Text>}
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  column: { width: '100%', paddingHorizontal: 16 },
  label: {
    ...fontMaterialStyles.textAppearanceLabelLarge,
    color: theme.onBackground,
    paddingVertical: 4,
    textAlign: 'center',
  },
  value: { ...fontMaterialStyles.textAppearanceHeadlineLarge, color: theme.onBackground, textAlign: 'center' },
}));

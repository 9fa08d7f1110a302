import { Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface TitleLabelValueProps {
  label: string;
  value?: string;
}

/** Large title with a detail below it, such as a company's name and its number of members. */
export function TitleLabelValue({ label, value }: TitleLabelValueProps) {
  const styles = useStyles();
  return (
    <View style={styles.column}>
      <Text role="heading" aria-level={1} style={styles.label}>
        {label}
      </Text>
      {value && <Text style={styles.value}>{value}</Text>}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  column: { width: '100%', paddingHorizontal: 16 },
  label: { ...fontMaterialStyles.textAppearanceHeadlineSmall, color: theme.onBackground, textAlign: 'center' },
  value: {
    ...fontMaterialStyles.textAppearanceBodyMedium,
    color: theme.onBackground,
    paddingVertical: 4,
    textAlign: 'center',
  },
}));

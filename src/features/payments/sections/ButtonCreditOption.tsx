import { Text } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface ButtonCreditOptionProps {
  title: string;
  price: string;
  onTap: () => void;
}

/** Button for a credit package. */
export function ButtonCreditOption({ title, price, onTap }: ButtonCreditOptionProps) {
  const styles = useStyles();
  return (
    <CardViewAndroid style={styles.card}>
      <TouchableRipple label={null} onTap={onTap} style={styles.content}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={2} style={styles.price}>
          {price}
        </Text>
      </TouchableRipple>
    </CardViewAndroid>
  );
}

const useStyles = makeStyles((theme) => ({
  card: { margin: 4 },
  content: { height: scaleByFontScale(96), alignItems: 'center', justifyContent: 'center', padding: 8 },
  title: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground, textAlign: 'center' },
  price: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant, textAlign: 'center' },
}));

import { View } from 'react-native';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface WidgetItemFilledProps {
  title: string;
  level?: 'warning' | 'error';
}

/** Coloured notice that fills a card of the carousel. */
export function WidgetItemFilled({ title, level }: WidgetItemFilledProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const [backgroundColor, color] = {
    warning: [theme.primaryContainer, theme.onPrimaryContainer],
    error: [theme.errorContainer, theme.onErrorContainer],
    none: [theme.primary, theme.onPrimary],
  }[level ?? 'none'];

  return (
    <View style={[styles.container, { backgroundColor }]}>
      <ShrinkToFitText numberOfLines={3} style={[styles.title, { color }]}>
        {title}
      </ShrinkToFitText>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  container: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  title: fontMaterialStyles.textAppearanceTitleMedium,
}));

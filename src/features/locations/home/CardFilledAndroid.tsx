import { View, type ViewProps } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';

interface CardFilledProps extends ViewProps {
  styleBorderRadius?: number;
}

/** The shape of the home page's cards. */
export function CardFilledAndroid({ style, styleBorderRadius = 12, ...viewProps }: CardFilledProps) {
  const styles = useStyles();
  return <View {...viewProps} style={[styles.card, { borderRadius: styleBorderRadius }, style]} />;
}

const useStyles = makeStyles((theme) => ({
  card: { backgroundColor: theme.surfaceVariant, overflow: 'hidden' },
}));

import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';

export const DOT_SIZE = 5;

interface PaginationDotProps {
  isActive: boolean;
  style?: StyleProp<ViewStyle>;
}

export function PaginationDotNative({ isActive, style }: PaginationDotProps) {
  const styles = useStyles();
  return <View style={[styles.dot, style, !isActive && styles.inactive]} />;
}

const useStyles = makeStyles((theme) => ({
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2, backgroundColor: theme.onBackground },
  inactive: { opacity: 0.3 },
}));

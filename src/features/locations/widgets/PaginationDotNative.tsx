import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';

interface PaginationDotProps {
  isActive: boolean;
  style?: StyleProp<ViewStyle>;
}

export function PaginationDotNative({ isActive, style }: PaginationDotProps) {
  const styles = useStyles();
  return <View style={[styles.dot, style, !isActive && styles.inactive]} />;
}

const useStyles = makeStyles((theme) => ({
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: theme.onBackground },
  inactive: { opacity: 0.3 },
}));

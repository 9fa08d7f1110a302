import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';

interface CardViewProps extends Omit<Animated.AnimatedProps<ViewProps>, 'children'> {
  children: ReactNode;
  isDisabled?: boolean;
}

/** Card with rounded corners and a shadow. */
export function CardViewAndroid({ children, isDisabled = false, style, ...viewProps }: CardViewProps) {
  const styles = useStyles();
  return (
    <Animated.View {...viewProps} style={[styles.card, style]}>
      <View style={[StyleSheet.absoluteFill, isDisabled ? styles.tintDisabled : styles.tint]} />
      {children}
    </Animated.View>
  );
}

const shadowStyle = Platform.select({
  android: { elevation: 1 },
  default: { boxShadow: '0px 1px 2px rgba(0, 0, 0, 0.3), 0px 1px 3px 1px rgba(0, 0, 0, 0.15)' },
});

const useStyles = makeStyles((theme) => ({
  card: { ...shadowStyle, backgroundColor: theme.surface, borderRadius: 12, overflow: 'hidden' },
  tint: { backgroundColor: theme.surfaceVariant38 },
  tintDisabled: { backgroundColor: theme.surfaceContainerLow },
}));

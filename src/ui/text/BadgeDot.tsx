import { useIntl } from 'react-intl';
import { View, type ViewProps } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Dot that marks something new, without a number. */
export function BadgeDot({ style, ...viewProps }: ViewProps) {
  const styles = useStyles();
  const label = useIntl().formatMessage({ defaultMessage: 'New' });
  return <View role="img" aria-label={label} {...viewProps} style={[styles.dot, style]} />;
}

const useStyles = makeStyles((theme) => ({
  dot: { width: 6, height: 6, borderRadius: 3, flexGrow: 0, flexShrink: 0, backgroundColor: theme.error },
}));

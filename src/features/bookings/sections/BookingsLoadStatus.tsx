import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import type { PollingState } from '@/data/hooks/usePolling';
import { LoadingBar } from '@/ui/pages/LoadingBar';
import { LoadFailure } from '@/ui/sections/LoadFailure';
import { makeStyles } from '@/ui/theme/makeStyles';

/** Shows that bookings are loading, or have failed to load. Otherwise, all times would look available. */
export function BookingsLoadStatus({ isLoading, error, refresh }: PollingState) {
  const intl = useIntl();
  const styles = useStyles();
  if (!error) return <LoadingBar isActive={isLoading} />;
  return (
    <View style={styles.failure}>
      <LoadFailure text={intl.formatMessage({ defaultMessage: "Couldn't check availability." })} onRetry={refresh} />
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  failure: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.surfaceVariant },
}));

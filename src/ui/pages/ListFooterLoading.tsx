import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import type { NextPageState } from '@/data/hooks/useNextPage';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { Spinner } from '@/ui/images/Spinner';

/**
 * Footer of a paginated list that has a next page: a spinner while it is loading, and a retry button if it has failed.
 * The footer always keeps its height. Otherwise `FlatList` would report the end of the list again after each failure,
 * and retry in an endless loop.
 */
export function ListFooterLoading({ isLoadingNext, isNextFailed, loadNext }: NextPageState) {
  const intl = useIntl();
  return (
    <View style={styles.footer}>
      {isNextFailed ? (
        <ButtonTextAndroid label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={loadNext} />
      ) : (
        <Spinner animating={isLoadingNext} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});

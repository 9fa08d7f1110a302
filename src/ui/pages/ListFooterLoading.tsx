import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import type { NextPageState } from '@/data/hooks/useNextPage';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { ProgressCircle } from '@/ui/images/ProgressCircle';

/**
 * Stands under a paged list as long as there are further pages, and turns while the next one loads. It keeps its room
 * while it rests: a list whose length changes reports its end again, and a page that fails would be asked for without
 * end. So it is asked for when somebody comes back to the end, wants it, or has a connection again.
 */
export function ListFooterLoading({ isLoadingNext, isNextFailed, loadNext }: NextPageState) {
  const intl = useIntl();
  return (
    <View style={styles.footer}>
      {isNextFailed ? (
        <ButtonTextAndroid label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={loadNext} />
      ) : (
        <ProgressCircle animating={isLoadingNext} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});

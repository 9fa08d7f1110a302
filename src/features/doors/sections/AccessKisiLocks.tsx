import { useIntl } from 'react-intl';
import { EXCEPTION_KISI_UNCONFIRMED_EMAIL_ERROR, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorKisiLocksInRoute } from '@/data/selectors/kisiLocks';
import { AppStateListener } from '@/ui/device/AppStateListener';
import { FlexboxBox4 } from '@/ui/pages/FlexboxBox4';
import { FlexboxRowWrapperWithPadding } from '@/ui/pages/FlexboxRowWrapperWithPadding';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { Rows } from '@/ui/rows/Rows';
import { fetchAccessKisiLocksGet } from '../api/fetchAccessKisiLocksGet';
import { KisiLockButton } from './KisiLockButton';
import { useDevicePosition } from './useDevicePosition';

/** Doors of a location. Shows the stored ones while the list is loading. */
export function AccessKisiLocks({ organizationId }: { organizationId: string }) {
  const intl = useIntl();
  const pageWidth = usePageWidth();
  const locks = useSelectorKisiLocksInRoute();
  const load = useLoad(fetchAccessKisiLocksGet, { organizationId });
  const position = useDevicePosition();

  if (load.error?.type === EXCEPTION_KISI_UNCONFIRMED_EMAIL_ERROR)
    return (
      <PageBodyError
        text={intl.formatMessage(
          { defaultMessage: '{integration} returned the following error: "{error}"' },
          { integration: 'Kisi', error: load.error.message },
        )}
        onRetry={load.reload}
      />
    );

  if (locks.length > 0)
    return (
      <PageBodyScrollView refreshing={load.isRefreshing} onRefresh={load.reload}>
        <AppStateListener onAppStateActive={position.refresh} />
        <FlexboxRowWrapperWithPadding stylePaddingHorizontal={12}>
          <Rows items={locks}>
            {(lock) => (
              <FlexboxBox4 screenWidth={pageWidth}>
                <KisiLockButton lock={lock} getPosition={position.getPosition} />
              </FlexboxBox4>
            )}
          </Rows>
        </FlexboxRowWrapperWithPadding>
      </PageBodyScrollView>
    );

  if (load.isLoading || load.isRefreshing) return <PageBodyLoading />;
  if (load.error && load.error.type !== EXCEPTION_USER_HAS_NO_PERMISSION)
    return (
      <PageBodyError
        error={load.error}
        connectionErrorText={intl.formatMessage({
          defaultMessage: "Couldn't show locks. Check the internet and try again.",
        })}
        onRetry={load.reload}
      />
    );
  return (
    <PageBodyNoData
      title={intl.formatMessage({ defaultMessage: 'No Locks' })}
      text={intl.formatMessage({ defaultMessage: 'Easily find and unlock your doors.' })}
    />
  );
}

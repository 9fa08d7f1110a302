import { type ParamListBase, type RouteProp, useIsFocused } from '@react-navigation/native';
import { type ReactNode, Suspense, useLayoutEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { PlaceProvider } from '@/app/location/PlaceProvider';
import { PageErrorBoundaryNative } from '@/app/pages/PageErrorBoundaryNative';
import type { Organization } from '@/data/records/organization';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { useKeyboardHeight } from '@/platform/keyboard';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { HastyTapGuard } from '@/ui/pages/HastyTapGuard';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { StoredRecordsTrust } from '@/ui/pages/storedRecordsTrust';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';
import { useScreenFocus } from './useScreenFocus';

interface PageLayoutProps {
  children: ReactNode;
  /** Where the screen waits for the location that it names. */
  route?: RouteProp<ParamListBase>;
}

/**
 * What stands around every page and modal screen. It ends where the keyboard begins, so that what a screen has at its
 * bottom sits on the keyboard.
 */
export function PageLayout(props: PageLayoutProps) {
  const keyboardHeight = useKeyboardHeight(useIsFocused());
  // A field that goes while it has the focus would leave the keyboard open over the screen below.
  useLayoutEffect(() => () => Keyboard.dismiss(), []);
  const page = <PageContent {...props} />;
  return (
    <View style={[styles.fill, { paddingBottom: keyboardHeight }]}>
      {/* Phones take no taps while a screen moves; a browser hands the next one to whatever has come back. */}
      {Platform.OS === 'web' ? <HastyTapGuard isOpenAtFirst>{page}</HastyTapGuard> : page}
    </View>
  );
}

/**
 * The pages and dialogs of a location wait for the location. One that can't be drawn is tried once more with what the
 * server says by now; if that fails, too, all that is stored may go.
 */
const PageContent = withSafeAreaProviders(({ children, route }: PageLayoutProps) => {
  useScreenFocus();
  const intl = useIntl();
  const [isRetried, setIsRetried] = useState(false);
  const page = <Suspense fallback={<PageBodyLoading />}>{children}</Suspense>;
  const organizationId = route && getOrganizationId(route);
  return (
    <StoredRecordsTrust value={!isRetried}>
      <ErrorBoundary
        renderError={(retry) => (
          <>
            <HeaderForPages />
            {isRetried ? (
              <PageErrorBoundaryNative resetError={retry} />
            ) : (
              <PageBodyError
                text={intl.formatMessage({ defaultMessage: "Couldn't show this page." })}
                onRetry={() => {
                  setIsRetried(true);
                  retry();
                }}
              />
            )}
          </>
        )}
      >
        {organizationId ? <PlaceProvider organizationId={organizationId}>{page}</PlaceProvider> : page}
      </ErrorBoundary>
    </StoredRecordsTrust>
  );
});

/** A page names its location in its path; a dialog is handed it. */
function getOrganizationId({ name, params }: RouteProp<ParamListBase>): string | undefined {
  const { organizationId, organization } = (params ?? {}) as { organizationId?: string; organization?: Organization };
  const isPageElsewhere = name.startsWith('/') && !name.includes('/:organizationId/');
  return isPageElsewhere ? undefined : (organizationId ?? organization?.id);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

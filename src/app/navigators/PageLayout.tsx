import { type ParamListBase, type RouteProp, useIsFocused } from '@react-navigation/native';
import { type ReactNode, Suspense, useLayoutEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { PageErrorBoundaryNative } from '@/app/pages/PageErrorBoundaryNative';
import type { Organization } from '@/data/records/organization';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { useKeyboardHeight } from '@/platform/keyboard';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { EditInFlightGate } from '@/ui/modals/EditInFlightGate';
import { CanShowStoredDataContext } from '@/ui/pages/CanShowStoredDataContext';
import { DoubleTapGuard } from '@/ui/pages/DoubleTapGuard';
import { OrganizationProvider } from '@/ui/pages/OrganizationProvider';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';
import { useKeyboardFocusManagement } from './useKeyboardFocusManagement';

interface PageLayoutProps {
  children: ReactNode;
  /** Set if the screen needs its location to be loaded first. */
  route?: RouteProp<ParamListBase>;
}

/**
 * Layout around every page and modal screen. Shrinks when the keyboard opens, so that content at the bottom stays above
 * it.
 */
export function PageLayout(props: PageLayoutProps) {
  const keyboardHeight = useKeyboardHeight(useIsFocused());
  // Close the keyboard, which would otherwise stay open if the focused field unmounts.
  useLayoutEffect(() => () => Keyboard.dismiss(), []);
  const page = <PageContent {...props} />;
  return (
    <View style={[styles.fill, { paddingBottom: keyboardHeight }]}>
      {/* Browsers accept taps during a screen transition, which could hit a button of the new screen. */}
      {Platform.OS === 'web' ? <DoubleTapGuard isInitiallyEnabled>{page}</DoubleTapGuard> : page}
    </View>
  );
}

/**
 * Loads the location if the route has one. After the first rendering error, "Retry" renders with refetched data; after
 * the second, the user can reset the persisted state.
 */
const PageContent = withSafeAreaProviders(({ children, route }: PageLayoutProps) => {
  useKeyboardFocusManagement();
  const intl = useIntl();
  const [isRetried, setIsRetried] = useState(false);
  const page = (
    <Suspense fallback={<PageBodyLoading />}>
      <EditInFlightGate>{children}</EditInFlightGate>
    </Suspense>
  );
  const organizationId = route && getOrganizationId(route);
  return (
    <CanShowStoredDataContext value={!isRetried}>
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
        {organizationId ? (
          <OrganizationProvider organizationId={organizationId} header={<HeaderForPages />}>
            {page}
          </OrganizationProvider>
        ) : (
          page
        )}
      </ErrorBoundary>
    </CanShowStoredDataContext>
  );
});

/** Returns the location's id from the path of a page or the parameters of a modal. */
function getOrganizationId({ name, params }: RouteProp<ParamListBase>): string | undefined {
  const { organizationId, organization } = (params ?? {}) as { organizationId?: string; organization?: Organization };
  const isPageElsewhere = name.startsWith('/') && !name.includes('/:organizationId/');
  return isPageElsewhere ? undefined : (organizationId ?? organization?.id);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

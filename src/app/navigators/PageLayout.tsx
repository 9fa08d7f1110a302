import { type ParamListBase, type RouteProp, useIsFocused } from '@react-navigation/native';
import { type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { MiddlewareMembershipLoading } from '@/app/location/MiddlewareMembershipLoading';
import { MiddlewareOrganizationLoading } from '@/app/location/MiddlewareOrganizationLoading';
import { useKeyboardHeight } from '@/platform/keyboard';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';
import { useFocusReturn } from './useFocusReturn';

interface PageLayoutProps {
  children: ReactNode;
  route: RouteProp<ParamListBase>;
}

/**
 * What stands around every page and modal screen. It ends where the keyboard begins, so that what a screen has at its
 * bottom sits on the keyboard.
 */
export function PageLayout(props: PageLayoutProps) {
  const keyboardHeight = useKeyboardHeight(useIsFocused());
  return (
    <View style={[styles.fill, { paddingBottom: keyboardHeight }]}>
      <PageContent {...props} />
    </View>
  );
}

/** The pages of a location wait for the location. */
const PageContent = withSafeAreaProviders(({ children, route }: PageLayoutProps) => {
  useFocusReturn();
  const page = <Suspense fallback={<PageBodyLoading />}>{children}</Suspense>;
  if (!route.name.includes('/:organizationId/')) return page;
  return (
    <MiddlewareMembershipLoading>
      <MiddlewareOrganizationLoading>{page}</MiddlewareOrganizationLoading>
    </MiddlewareMembershipLoading>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });

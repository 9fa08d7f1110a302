import type { ParamListBase, RouteProp } from '@react-navigation/native';
import { type ReactNode, Suspense } from 'react';
import { MiddlewareMembershipLoading } from '@/app/location/MiddlewareMembershipLoading';
import { MiddlewareOrganizationLoading } from '@/app/location/MiddlewareOrganizationLoading';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { withSafeAreaProviders } from '@/ui/pages/withSafeAreaProviders';
import { useFocusReturn } from './useFocusReturn';

interface PageLayoutProps {
  children: ReactNode;
  route: RouteProp<ParamListBase>;
}

/** What stands around every page and modal screen; the pages of a location wait for the location. */
export const PageLayout = withSafeAreaProviders(({ children, route }: PageLayoutProps) => {
  useFocusReturn();
  const page = <Suspense fallback={<PageBodyLoading />}>{children}</Suspense>;
  if (!route.name.includes('/:organizationId/')) return page;
  return (
    <MiddlewareMembershipLoading>
      <MiddlewareOrganizationLoading>{page}</MiddlewareOrganizationLoading>
    </MiddlewareMembershipLoading>
  );
});

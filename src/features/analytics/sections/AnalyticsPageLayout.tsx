import type { ReactNode } from 'react';
import { hasMembershipRoleAnalyticsAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';

interface AnalyticsPageLayoutProps {
  title: string;
  eventName: string;
  rightButtons?: HeaderButton[];
  children: ReactNode;
}

/** Layout of all analytics pages. Only admins have access. */
export function AnalyticsPageLayout({ title, eventName, rightButtons, children }: AnalyticsPageLayoutProps) {
  useTrackAmplitudePageOpenEvent(eventName);
  const hasAccess = hasMembershipRoleAnalyticsAccess(useOrganizationContext().roleType);
  return (
    <>
      <HeaderForPages titleText={title} rightButtons={hasAccess ? rightButtons : undefined} />
      {hasAccess ? children : <PageBodyNoAccess />}
    </>
  );
}

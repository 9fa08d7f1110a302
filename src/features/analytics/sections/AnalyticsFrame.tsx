import type { ReactNode } from 'react';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleAnalyticsAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';

interface AnalyticsFrameProps {
  title: string;
  eventName: string;
  rightButtons?: HeaderButton[];
  children: ReactNode;
}

/** What all pages with figures have in common: they are for administrators. */
export function AnalyticsFrame({ title, eventName, rightButtons, children }: AnalyticsFrameProps) {
  useTrackAmplitudePageOpenEvent(eventName);
  const hasAccess = hasMembershipRoleAnalyticsAccess(usePlace().roleType);
  return (
    <>
      <HeaderForPages titleText={title} rightButtons={hasAccess ? rightButtons : undefined} />
      {hasAccess ? children : <PageBodyRefused />}
    </>
  );
}

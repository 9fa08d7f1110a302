import type { ReactNode } from 'react';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { SettingSwitch, type SettingSwitchProps } from './SettingSwitch';

interface SettingsPageProps {
  title: string;
  /** Switch for the whole feature. While it is off, the other settings are hidden. */
  feature?: Omit<SettingSwitchProps, 'label'>;
  children?: ReactNode;
}

/** A page with the settings of a feature. Each change is saved immediately. */
export function SettingsPage({ title, feature, children }: SettingsPageProps) {
  const { organization, isAdmin } = useOrganizationContext();
  // The page shows the stored settings while these requests are in flight, and if they fail.
  useLoad(fetchOrganizationGet, { organizationId: organization.id });
  useLoad(fetchMembershipMyGet, { organizationId: organization.id });

  return (
    <>
      <HeaderForPages titleText={title} />
      {isAdmin ? (
        <PageBodyScrollView>
          {feature && <SettingSwitch {...feature} label={title} />}
          {(!feature || organization[feature.field]) && children}
        </PageBodyScrollView>
      ) : (
        <PageBodyNoAccess />
      )}
    </>
  );
}

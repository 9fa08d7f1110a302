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
  /** Turns the whole feature on and off. Without it the page shows no more than this switch. */
  feature?: Omit<SettingSwitchProps, 'label'>;
  children?: ReactNode;
}

/** A page where administrators set up a feature of their location. Every change is saved the moment it is made. */
export function SettingsPage({ title, feature, children }: SettingsPageProps) {
  const { organization, isAdmin } = useOrganizationContext();
  // What is stored shows meanwhile, and stays when nothing newer comes.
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

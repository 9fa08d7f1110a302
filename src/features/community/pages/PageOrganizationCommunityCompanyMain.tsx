import { useIntl } from 'react-intl';
import { hasMembershipRoleCommunityAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorCompanyByCompanyIdInRoute } from '@/data/selectors/companies';
import { useSelectorMembershipsByCompanyId } from '@/data/selectors/memberships';
import { membershipTexts } from '@/features/membership/rules/texts';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { TitleLabelValue } from '@/ui/text/TitleLabelValue';
import { getNumberOfMembersFormatMessage } from '../rules/memberCount';
import { CompanyAdminSections } from '../sections/CompanyAdminSections';
import { SectionCompanyMembers } from '../sections/SectionCompanyMembers';
import { useCompanyButtons } from '../sections/useCompanyButtons';

/** A company and its members. Administrators also see its subscription, invoices and balances. */
export default function PageOrganizationCommunityCompanyMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/companies/:companyId'>) {
  const { companyId } = route.params;
  useTrackAmplitudePageOpenEvent('Community Company Opened');
  const intl = useIntl();
  const { isAdmin, organization, roleType } = useOrganizationContext();
  const load = useLoadOnFocus(fetchCompanyGet, { companyId });
  const membersLoad = useLoad(fetchMembershipsCompanyGet, { companyId });
  const company = useSelectorCompanyByCompanyIdInRoute();
  const members = useSelectorMembershipsByCompanyId(companyId);
  const { buttons, isDeleting } = useCompanyButtons(company, members);

  const refresh = () => {
    load.reload();
    membersLoad.reload();
  };
  const membersCount =
    members.length > 0 ? getNumberOfMembersFormatMessage({ intl, number: members.length }) : undefined;
  const hasNoMembers = members.length === 0 && !membersLoad.isLoading && !membersLoad.error;

  return (
    <>
      <HeaderForPages rightButtons={buttons} />
      {isDeleting ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={company}
          hasAccess={hasMembershipRoleCommunityAccess(roleType, organization)}
          notFoundText={intl.formatMessage(membershipTexts.companyMissing)}
        >
          {(shown) => (
            <PageBodyScrollView refreshing={load.isRefreshing} onRefresh={refresh}>
              <TitleLabelValue label={shown.title} value={membersCount} />
              {!isAdmin && hasNoMembers && (
                <TextUniversalCenterSmall>
                  {intl.formatMessage({ defaultMessage: "This company doesn't have members." })}
                </TextUniversalCenterSmall>
              )}
              {!shown.deleteDate && (
                <SectionCompanyMembers
                  company={shown}
                  members={members}
                  load={membersLoad}
                  hasNoMembers={hasNoMembers}
                />
              )}
              {isAdmin && <CompanyAdminSections company={shown} onSubscriptionEnd={load.reload} />}
            </PageBodyScrollView>
          )}
        </PageLoadGate>
      )}
    </>
  );
}

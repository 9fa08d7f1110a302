import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { hasMembershipRoleCommunityAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorCompanyByCompanyIdInRoute } from '@/data/selectors/companies';
import { useSelectorMembershipsByCompanyId } from '@/data/selectors/memberships';
import { membershipTexts } from '@/features/membership/rules/texts';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { useLoadInView } from '@/ui/navigation/useLoadInView';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { TitleLabelValue } from '@/ui/text/TitleLabelValue';
import { getNumberOfMembersFormatMessage } from '../rules/memberCount';
import { CompanyAdministration } from '../sections/CompanyAdministration';
import { SectionCompanyMembers } from '../sections/SectionCompanyMembers';
import { useCompanyButtons } from '../sections/useCompanyButtons';

/** One company: its members, and for administrators all that it has and owes. */
export default function PageOrganizationCommunityCompanyMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/companies/:companyId'>) {
  const { companyId } = route.params;
  useTrackAmplitudePageOpenEvent('Community Company Opened');
  const intl = useIntl();
  const { isAdmin, organization, roleType } = usePlace();
  const load = useLoadInView(fetchCompanyGet, { companyId });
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
        <PageLadder
          load={load}
          record={company}
          hasAccess={hasMembershipRoleCommunityAccess(roleType, organization)}
          missingText={intl.formatMessage(membershipTexts.companyMissing)}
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
              {isAdmin && <CompanyAdministration company={shown} onSubscriptionEnd={load.reload} />}
            </PageBodyScrollView>
          )}
        </PageLadder>
      )}
    </>
  );
}

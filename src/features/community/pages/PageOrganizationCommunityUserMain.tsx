import { useIntl } from 'react-intl';
import { hasMembershipRoleCommunityAccess, isMembershipRoleTypeAdmin } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorMembershipSelectedByMembershipIdInRoute } from '@/data/selectors/memberships';
import { membershipTexts } from '@/features/membership/rules/texts';
import { SectionUserDetails } from '@/ui/contacts/SectionUserDetails';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { IconAdminWithMarginLeft } from '@/ui/images/IconAdminWithMarginLeft';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useLoadOnFocus } from '@/ui/navigation/useLoadOnFocus';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { MemberAdminSections } from '../sections/MemberAdminSections';
import { MemberCompanyLink } from '../sections/MemberCompanyLink';
import { useMemberButtons } from '../sections/useMemberButtons';

/** The profile of a member. Administrators also see their subscription, invoices, balances and history. */
export default function PageOrganizationCommunityUserMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/users/:membershipSelectedId'>) {
  const { membershipSelectedId: membershipId } = route.params;
  useTrackAmplitudePageOpenEvent('Community Member Opened');
  const intl = useIntl();
  const { isAdmin, organization, roleType } = useOrganizationContext();
  const load = useLoadOnFocus(fetchMembershipGet, { membershipId });
  const member = useSelectorMembershipSelectedByMembershipIdInRoute();
  const { buttons, isRemoving } = useMemberButtons(member);

  return (
    <>
      <HeaderForPages rightButtons={buttons} />
      {isRemoving ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={member?.user && member}
          hasAccess={hasMembershipRoleCommunityAccess(roleType, organization)}
          notFoundText={intl.formatMessage(membershipTexts.memberMissing)}
        >
          {(shown) => (
            <PageBodyScrollView refreshing={load.isRefreshing} onRefresh={load.reload}>
              <SectionUserDetails
                user={shown.user}
                userFullNameIcon={isMembershipRoleTypeAdmin(shown.roleType) && <IconAdminWithMarginLeft size={22} />}
                subtitle={<MemberCompanyLink member={shown} />}
              >
                {isAdmin && <MemberAdminSections member={shown} />}
              </SectionUserDetails>
            </PageBodyScrollView>
          )}
        </PageLoadGate>
      )}
    </>
  );
}

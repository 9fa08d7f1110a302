import { useIntl } from 'react-intl';
import { fetchMembershipRequestsCompanyGet } from '@/data/calls/fetchMembershipRequestsCompanyGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { isSameId } from '@/data/comparison/ids';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import {
  useSelectorMembershipRequestsByCompanyId,
  useSelectorMembershipsByCompanyId,
} from '@/data/selectors/memberships';
import { getDisambiguatedNames, getUserFullNameOrDeleted } from '@/data/texts/names';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { getCommunityMemberOrProfilePathname } from '@/ui/navigation/memberPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { isCompanyManager } from '../rules/permissions';
import { ButtonCompanyMember } from './ButtonCompanyMember';

interface CompanyPeopleProps {
  companyId: string;
  labelInvite: string;
  onInvite: () => void;
}

/** Members and pending invitations of a company. Shows the stored lists while they are refetched. */
export function CompanyPeople({ companyId, labelInvite, onInvite }: CompanyPeopleProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const close = useCloseScreen();
  const { isAdmin, membership } = useOrganizationContext();
  const membersLoad = useLoad(fetchMembershipsCompanyGet, { companyId });
  useLoad(fetchMembershipRequestsCompanyGet, { companyId });
  const members = useSelectorMembershipsByCompanyId(companyId);
  const names = getDisambiguatedNames(intl, members);
  const invitations = useSelectorMembershipRequestsByCompanyId(companyId);

  return (
    <PageBodyScrollView>
      {/* Until the other members are loaded, the list only contains the signed-in user. */}
      <SectionGroup>
        <Rows items={members}>
          {(member) => (
            <ButtonCompanyMember
              member={member}
              name={names.get(member.id)}
              href={getCommunityMemberOrProfilePathname({
                isAdmin,
                membershipId: member.id,
                organizationId: member.organizationRef,
                userId: member.user?.id,
              })}
              canRemove={isCompanyManager({ membership })}
              onLeft={isSameId(member.id, membership?.id) ? close : undefined}
            />
          )}
        </Rows>
        {members.length < 2 && <SectionLoadStatus load={membersLoad} />}
      </SectionGroup>
      {invitations.length > 0 && (
        <SectionGroup header={intl.formatMessage({ defaultMessage: 'Pending Invitations' })}>
          <Rows items={invitations}>
            {(membershipRequest) => (
              <ButtonFullWithPhoto
                label={getUserFullNameOrDeleted({ intl, user: membershipRequest.user })}
                photoUrl={membershipRequest.user?.photoUrl}
                onTap={() => navigation.navigate('ModalMembershipCompanyRequestDetails', { membershipRequest })}
              />
            )}
          </Rows>
        </SectionGroup>
      )}
      <SectionGroup>
        <ButtonsRowColumn>
          <ButtonFullListItem label={labelInvite} iconLeftNameAndroid="person-add-alt" onTap={onInvite} />
        </ButtonsRowColumn>
      </SectionGroup>
    </PageBodyScrollView>
  );
}

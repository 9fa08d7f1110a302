import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorSortedMembershipsInRoute } from '@/data/selectors/memberships';
import { getDisambiguatedNames } from '@/data/texts/names';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { getItemsMemberships } from '../rules/searchAndSort';
import { CommunityList, type CommunityListOptions } from './CommunityList';
import { RowMember } from './RowMember';
import { useCommunityActions } from './useCommunityActions';

export function TabMembers(view: CommunityListOptions) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, isAdmin } = useOrganizationContext();
  const { inviteUser } = useCommunityActions();
  const memberships = useSelectorSortedMembershipsInRoute();
  const names = getDisambiguatedNames(intl, memberships);

  return (
    <CommunityList
      {...view}
      items={memberships}
      getItems={getItemsMemberships}
      renderRow={(membership) => (
        <RowMember
          membership={membership}
          name={names.get(membership.id)}
          onPlanAssignTap={() =>
            navigation.navigate('ModalOrganizationCommunityUserPlanAssign', {
              membershipSelected: membership,
              organization,
              organizationId: organization.id,
            })
          }
        />
      )}
      empty={
        <PageBodyNoData
          image={<MaterialIconPrimary name="group" size={60} />}
          title={intl.formatMessage({ defaultMessage: 'No Users' })}
          text={isAdmin && intl.formatMessage({ defaultMessage: 'Invite someone to join your community.' })}
          button={
            isAdmin && (
              <ButtonBigWrapper>
                <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Invite User' })} onTap={inviteUser} />
              </ButtonBigWrapper>
            )
          }
        />
      }
    />
  );
}

import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { getDisambiguatedNames } from '@/data/texts/names';
import { isCompanyManager } from '@/features/membership/rules/permissions';
import { ButtonCompanyMember } from '@/features/membership/sections/ButtonCompanyMember';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type SectionLoadState, SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';

interface SectionCompanyMembersProps {
  company: Company;
  members: Membership[];
  load: SectionLoadState;
  /** Whether the server has responded, and the company has no members. */
  hasNoMembers: boolean;
}

/** The members of a company. Administrators can add, invite and remove them. */
export function SectionCompanyMembers({ company, members, load, hasNoMembers }: SectionCompanyMembersProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin, organization } = useOrganizationContext();
  const ofCompany = { companyId: company.id, organizationId: organization.id };
  const getHref = (membershipSelectedId: Membership['id']) =>
    getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId', {
      organizationId: organization.id,
      membershipSelectedId,
    });

  const names = getDisambiguatedNames(intl, members);
  const rows = (
    <>
      <Rows items={members}>
        {(member) => (
          <ButtonCompanyMember
            member={member}
            name={names.get(member.id)}
            href={getHref(member.id)}
            canRemove={isAdmin}
            canAppoint={isAdmin}
          />
        )}
      </Rows>
      {/* If the viewer belongs to the company, the store contains them before the list has loaded. */}
      {members.length < 2 && <SectionLoadStatus load={load} />}
    </>
  );
  if (!isAdmin) return <SectionGroup>{rows}</SectionGroup>;

  const getWarning = () => {
    if (hasNoMembers)
      return intl.formatMessage({
        defaultMessage: 'The company has no members. Add or invite members to the company.',
      });
    return members.length === 0 || members.some((membership) => isCompanyManager({ membership }))
      ? undefined
      : intl.formatMessage({ defaultMessage: 'The company has no managers. Make someone a company manager.' });
  };

  const invite = () =>
    navigation.navigate('ModalOrganizationCommunityUserInvite', {
      ...ofCompany,
      organization,
      pageCloseBeforeCallback: ({ membershipId }: { membershipId: Membership['id'] }) =>
        navigation.navigateHref({ href: getHref(membershipId) }),
    });

  return (
    <SectionGroup
      footer={intl.formatMessage({
        defaultMessage:
          'Members use company credits and invoices, if enabled. Managers are notified about invoices, pay by invoices, manage payment methods, and can change company settings, if enabled.',
      })}
      footerWarning={getWarning()}
    >
      {rows}
      <ButtonsRowColumn>
        <ButtonFullListItem
          iconLeftNameAndroid="add"
          label={intl.formatMessage({ defaultMessage: 'Add' })}
          onTap={() => navigation.navigate('ModalOrganizationCommunityCompanyMembersAdd', ofCompany)}
        />
        <ButtonFullListItem
          typeAndroid="filled-tonal"
          iconLeftNameAndroid="person-add-alt"
          label={intl.formatMessage({ defaultMessage: 'Invite' })}
          onTap={invite}
        />
      </ButtonsRowColumn>
    </SectionGroup>
  );
}

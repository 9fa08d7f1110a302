import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { PRINTERS_INTEGRATION_SINDOH } from '@/data/records/organization';
import { UserHistoryButtons } from '@/features/account/sections/UserHistoryButtons';
import { FinanceButtons } from '@/features/membership/sections/FinanceButtons';
import { ButtonFullWithIconPrint } from '@/features/membership/sections/iconRows';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionInvitation } from './SectionInvitation';
import { SectionNotes } from './SectionNotes';
import { SectionSubscription } from './SectionSubscription';

export function MemberAdminSections({ member }: { member: Membership }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const organizationId = organization.id;
  const ids = { organizationId, membershipSelectedId: member.id };
  const ofMember = { membershipSelected: member, organization, organizationId };

  return (
    <>
      {!member.user?.deleteDate && <SectionInvitation member={member} />}
      {member.type === 'member' && (
        <SectionSubscription
          subscription={member}
          onCreate={() => navigation.navigate('ModalOrganizationCommunityUserPlanAssign', ofMember)}
          onEdit={() => navigation.navigate('ModalOrganizationCommunityUserPlanEdit', ofMember)}
        />
      )}
      <SectionNotes of="membership" record={member} />
      <SectionGroup header={intl.formatMessage({ defaultMessage: 'Membership' })}>
        <FinanceButtons
          payer={member}
          billBalance="billBalanceTotal"
          getHref={(page) =>
            getPageLink(`/suite/organizations/:organizationId/community/users/:membershipSelectedId/${page}`, ids)
          }
        />
        <UserHistoryButtons
          organizations={[organization]}
          getHref={(history) =>
            getPageLink(`/suite/organizations/:organizationId/community/users/:membershipSelectedId/${history}`, ids)
          }
        />
        {organization.printersIntegrationType === PRINTERS_INTEGRATION_SINDOH && (
          <ButtonFullWithIconPrint
            label={intl.formatMessage({ defaultMessage: 'Printing' })}
            href={getPageLink(
              '/suite/organizations/:organizationId/community/users/:membershipSelectedId/printers',
              ids,
            )}
          />
        )}
      </SectionGroup>
    </>
  );
}

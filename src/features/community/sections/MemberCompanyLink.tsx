import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { useSelectorCompanyWithDeletedByCompanyIdInProps } from '@/data/selectors/companies';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';

/** Links to the company of a member. If there is none, administrators can select one. */
export function MemberCompanyLink({ member }: { member: Membership }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { isAdmin, organization } = useOrganizationContext();
  const { companyRef, organizationRef: organizationId } = member;
  const stored = useSelectorCompanyWithDeletedByCompanyIdInProps(companyRef);
  const title = stored?.title ?? member.company?.title;

  const renderLink = () => {
    if (companyRef && title)
      return (
        <ActionLinkPrimary
          href={getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
            organizationId,
            companyId: companyRef,
          })}
        >
          {title}
        </ActionLinkPrimary>
      );
    if (companyRef || !isAdmin || member.type !== 'member') return null;
    const select = () =>
      navigation.navigate('ModalOrganizationCommunityUserCompanySelect', {
        membershipSelected: member,
        organizationId: organization.id,
      });
    return (
      <ActionLinkPrimary onTap={select}>{intl.formatMessage({ defaultMessage: 'Select Company' })}</ActionLinkPrimary>
    );
  };

  const link = renderLink();
  return link && <TextUniversalCenterSmall>{link}</TextUniversalCenterSmall>;
}

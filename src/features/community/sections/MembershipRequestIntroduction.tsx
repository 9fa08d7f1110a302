import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { pageLink } from '@/ui/navigation/pageLink';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { isInvited } from '../rules/isInvited';

/** Where somebody wants to belong, who asks for it, and what they say. */
export function MembershipRequestIntroduction({ membershipRequest }: { membershipRequest: MembershipRequest }) {
  const { organizationRef, company, comment, userCreator } = membershipRequest;
  const intl = useIntl();
  return (
    <>
      {company?.id && (
        <TextUniversalCenterSmall>
          <ActionLinkPrimary
            href={pageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
              organizationId: organizationRef,
              companyId: company.id,
            })}
          >
            {company.title}
          </ActionLinkPrimary>
        </TextUniversalCenterSmall>
      )}
      {isInvited(membershipRequest) && (
        <TextUniversalCenterSmallVariant>
          {intl.formatMessage(
            { defaultMessage: 'Invited by {userName}.' },
            { userName: getUserFullNameOrDeleted({ intl, user: userCreator }) },
          )}
        </TextUniversalCenterSmallVariant>
      )}
      {!isStringTrimmedEmpty(comment) && <TextUniversalCenterSmall selectable>{comment}</TextUniversalCenterSmall>}
    </>
  );
}

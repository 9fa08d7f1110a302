import { useIntl } from 'react-intl';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { TextUniversalCenterSmall } from '@/ui/text/TextUniversalCenterSmall';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { isRequestedByOther } from '../rules/isRequestedByOther';

/** The company that the user wants to join, the user who has invited them, and their comment. */
export function MembershipRequestIntroduction({ membershipRequest }: { membershipRequest: MembershipRequest }) {
  const { organizationRef, company, comment, userCreator } = membershipRequest;
  const intl = useIntl();
  return (
    <>
      {company?.id && (
        <TextUniversalCenterSmall>
          <ActionLinkPrimary
            href={getPageLink('/suite/organizations/:organizationId/community/companies/:companyId', {
              organizationId: organizationRef,
              companyId: company.id,
            })}
          >
            {company.title}
          </ActionLinkPrimary>
        </TextUniversalCenterSmall>
      )}
      {isRequestedByOther(membershipRequest) && (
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

import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { SectionUserDetails } from '@/ui/contacts/SectionUserDetails';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { TextUniversalCenterSmallVariant } from '@/ui/text/TextUniversalCenterSmallVariant';
import { isRequestedByOther } from '../rules/isRequestedByOther';

/** A pending invitation to the user's company, which the administrators haven't approved yet. */
function ModalMembershipCompanyRequestDetails({ route }: ModalProps<{ membershipRequest: MembershipRequest }>) {
  const { membershipRequest } = route.params;
  const { user, userCreator } = membershipRequest;
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Company Invitation Details Opened');

  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({ defaultMessage: 'Invitation' })}
        leftButtons={[getModalCloseButton({ intl, onTap: useCloseScreen() })]}
      />
      <PageBodyScrollView>
        <SectionUserDetails
          user={user}
          introduction={
            isRequestedByOther(membershipRequest) && (
              <TextUniversalCenterSmallVariant>
                {intl.formatMessage(
                  {
                    defaultMessage:
                      'Invited by {userName}. Administrators have been notified and should review the request.',
                  },
                  { userName: getUserFullNameOrDeleted({ intl, user: userCreator }) },
                )}
              </TextUniversalCenterSmallVariant>
            )
          }
        />
      </PageBodyScrollView>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalMembershipCompanyRequestDetails);

import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { editMembershipPlan } from '../api/editMembershipPlan';
import { fetchMembershipPlanAssign } from '../api/fetchMembershipPlanAssign';
import { fetchMembershipPlanDeactivate } from '../api/fetchMembershipPlanDeactivate';
import { SubscriptionForm } from '../sections/SubscriptionForm';

interface UserPlanParameters {
  membershipSelected: Membership;
  organization: Organization;
  organizationId: string;
}

/** Creates or edits the subscription of a member. */
function ModalOrganizationCommunityUserPlan({ route }: ModalProps<UserPlanParameters>) {
  const membership = route.params.membershipSelected;
  const membershipId = membership.id;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  useTrackAmplitudePageOpenEvent(
    membership.planPeriod ? 'Community Member Plan Edit Opened' : 'Community Member Plan Assign Opened',
  );
  return (
    <SubscriptionForm
      subscriber={membership}
      name={getUserFullNameOrDeleted({ intl, user: membership.user })}
      texts={{
        labelName: intl.formatMessage({ id: 'plan-name', defaultMessage: 'Name' }),
        errorCredits: intl.formatMessage({
          id: 'suite-modal-organization-community-user-plan-edit-error-amount',
          defaultMessage: 'Type a valid credit amount.',
        }),
        getInvoiceNote: () =>
          intl.formatMessage({
            defaultMessage: 'Member will be able to pay by Personal Invoice for selected services.',
          }),
      }}
      assign={(terms) => dispatch(fetchMembershipPlanAssign({ ...terms, membershipId }))}
      update={(edit) => dispatch(editMembershipPlan({ membershipId, ...edit }))}
      cancel={(seen) => dispatch(fetchMembershipPlanDeactivate({ membershipId, seen }))}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityUserPlan);

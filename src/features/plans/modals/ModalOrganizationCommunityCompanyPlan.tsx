import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Company } from '@/data/records/company';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { editCompanyPlan } from '../api/editCompanyPlan';
import { fetchCompanyPlanAssign } from '../api/fetchCompanyPlanAssign';
import { fetchCompanyPlanDeactivate } from '../api/fetchCompanyPlanDeactivate';
import { SubscriptionForm } from '../sections/SubscriptionForm';

interface CompanyPlanParameters {
  company: Company;
  organization: Organization;
  organizationId: string;
  /** Called after the subscription was cancelled. The company may lose credits and rooms with it. */
  pageCloseBeforeCallback?: () => void;
}

/** Creates or edits the subscription of a company. */
function ModalOrganizationCommunityCompanyPlan({ route }: ModalProps<CompanyPlanParameters>) {
  const { company, pageCloseBeforeCallback } = route.params;
  const companyId = company.id;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  useTrackAmplitudePageOpenEvent(
    company.planPeriod ? 'Community Company Plan Edit Opened' : 'Community Company Plan Assign Opened',
  );
  return (
    <SubscriptionForm
      subscriber={company}
      name={company.title}
      isCompany
      texts={{
        labelName: intl.formatMessage({ id: 'name-title', defaultMessage: 'Name' }),
        errorCredits: intl.formatMessage({
          id: 'suite-modal-organization-community-company-plan-edit-error-amount',
          defaultMessage: 'Type a valid credit amount.',
        }),
        // Company managers decide which purchases other members can pay by company invoice. Initially none.
        getInvoiceNote: (allowed) =>
          allowed.every((goods) => company[`billMembers${goods}`])
            ? intl.formatMessage({
                defaultMessage: 'Members will be able to pay by Company Invoice for selected services.',
              })
            : intl.formatMessage({
                defaultMessage:
                  'Company managers will be able to pay by Company Invoice for selected services, and can allow other members to do the same.',
              }),
      }}
      assign={(terms) => dispatch(fetchCompanyPlanAssign({ ...terms, companyId }))}
      update={(edit) => dispatch(editCompanyPlan({ companyId, ...edit }))}
      cancel={async (seen) => {
        await dispatch(fetchCompanyPlanDeactivate({ companyId, seen }));
        pageCloseBeforeCallback?.();
      }}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityCompanyPlan);

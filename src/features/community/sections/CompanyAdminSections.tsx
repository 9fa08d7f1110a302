import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Company } from '@/data/records/company';
import { FinanceButtons } from '@/features/membership/sections/FinanceButtons';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { SectionNotes } from './SectionNotes';
import { SectionRestore } from './SectionRestore';
import { SectionSubscription } from './SectionSubscription';

interface CompanyAdminSectionsProps {
  company: Company;
  onSubscriptionEnd: () => void;
}

export function CompanyAdminSections({ company, onSubscriptionEnd }: CompanyAdminSectionsProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const organizationId = organization.id;
  const ofCompany = { company, organization, organizationId };

  return (
    <>
      {company.deleteDate ? (
        <SectionRestore company={company} />
      ) : (
        <SectionSubscription
          subscription={company}
          onCreate={() => navigation.navigate('ModalOrganizationCommunityCompanyPlanAssign', ofCompany)}
          onEdit={() =>
            navigation.navigate('ModalOrganizationCommunityCompanyPlanEdit', {
              ...ofCompany,
              pageCloseBeforeCallback: onSubscriptionEnd,
            })
          }
        />
      )}
      <SectionNotes of="company" record={company} />
      <SectionGroup header={intl.formatMessage({ defaultMessage: 'Membership' })}>
        <FinanceButtons
          payer={company}
          billBalance="billBalanceTotal"
          getHref={(page) =>
            getPageLink(`/suite/organizations/:organizationId/community/companies/:companyId/${page}`, {
              organizationId,
              companyId: company.id,
            })
          }
        />
      </SectionGroup>
    </>
  );
}

import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSelectorCompanyByMembership } from '@/data/selectors/companies';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { OwnCompanyLoadGate } from '../frames/OwnCompanyLoadGate';
import { CompanyPeople } from '../sections/CompanyPeople';

/** Members of the user's company, and its pending invitations. */
export default function PageOrganizationMembershipCompanyProfile() {
  const intl = useIntl();
  const navigation = useNavigation();
  const company = useSelectorCompanyByMembership();
  useTrackAmplitudePageOpenEvent('Membership Company Profile Opened');

  const invite = () =>
    company &&
    navigation.navigate('ModalMembershipCompanyRequestCreate', {
      companyId: company.id,
      organizationId: company.organizationRef,
    });
  const labelInvite = intl.formatMessage({ defaultMessage: 'Invite User' });

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ id: 'members-company', defaultMessage: 'Members' })}
        rightButtons={company ? [{ label: labelInvite, icon: 'person-add-alt', onTap: invite }] : []}
      />
      <OwnCompanyLoadGate>
        {({ id }) => <CompanyPeople companyId={id} labelInvite={labelInvite} onInvite={invite} />}
      </OwnCompanyLoadGate>
    </>
  );
}

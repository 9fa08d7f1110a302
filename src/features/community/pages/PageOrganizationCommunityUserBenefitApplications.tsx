import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { benefitApplicationHistory } from '@/features/benefits/sections/benefitApplicationHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserBenefitApplications() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Benefit Applications' })}
      isEnabled={useOrganizationContext().organization.benefitsEnabled === true}
      history={benefitApplicationHistory}
    />
  );
}

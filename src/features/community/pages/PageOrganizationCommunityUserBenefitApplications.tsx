import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { benefitApplicationHistory } from '@/features/benefits/sections/benefitApplicationHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserBenefitApplications() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Benefit Applications' })}
      isEnabled={usePlace().organization.benefitsEnabled === true}
      history={benefitApplicationHistory}
    />
  );
}

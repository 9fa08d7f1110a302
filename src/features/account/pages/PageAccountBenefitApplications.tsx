import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { benefitApplicationHistory } from '@/features/benefits/sections/benefitApplicationHistory';

export default function PageAccountBenefitApplications() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Benefit Applications Opened');
  return (
    <PageAccountHistory
      title={intl.formatMessage({ defaultMessage: 'Benefit Applications' })}
      history={benefitApplicationHistory}
    />
  );
}

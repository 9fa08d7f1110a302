import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { IconNoVisits } from './IconNoVisits';

export function PageBodyNoVisits({ onRegister }: { onRegister: () => void }) {
  const intl = useIntl();
  return (
    <PageBodyNoData
      image={<IconNoVisits />}
      title={intl.formatMessage({ defaultMessage: 'No Visits' })}
      text={intl.formatMessage({
        defaultMessage: 'Invite someone to visit you to speed up check-in and receive the arrival notification.',
      })}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Register Visit' })} onTap={onRegister} />
        </ButtonBigWrapper>
      }
    />
  );
}

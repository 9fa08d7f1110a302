import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyError } from './PageBodyError';

interface PageBodyErrorNotFoundProps {
  text: string;
  /** Opens the page that would list the missing record. */
  onReturnToHomeTap: () => void;
}

export function PageBodyErrorNotFound({ text, onReturnToHomeTap }: PageBodyErrorNotFoundProps) {
  const intl = useIntl();
  const label = intl.formatMessage({
    id: 'components-page-body-error-not-found-action',
    defaultMessage: 'Return',
  });

  return (
    <PageBodyError
      text={text}
      button={
        <ButtonBigWrapper>
          <ButtonBigPrimary label={label} onTap={onReturnToHomeTap} />
        </ButtonBigWrapper>
      }
    />
  );
}

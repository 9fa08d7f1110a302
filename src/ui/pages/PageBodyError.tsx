import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyNoData } from './PageBodyNoData';
import type { SectionNoDataProps } from './SectionNoData';

export interface PageBodyErrorProps extends SectionNoDataProps {
  /** Offers "Retry", unless another `button` is given. */
  onRetry?: () => void;
}

export function PageBodyError({ onRetry, title, button, ...props }: PageBodyErrorProps) {
  const intl = useIntl();
  const retry = onRetry && (
    <ButtonBigWrapper>
      <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={onRetry} />
    </ButtonBigWrapper>
  );

  return (
    <PageBodyNoData
      {...props}
      title={title ?? intl.formatMessage({ defaultMessage: 'Something Happened' })}
      button={button ?? retry}
    />
  );
}

import { useIntl } from 'react-intl';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import type { ButtonColors } from '@/ui/buttons/ButtonContainedAndroid';
import { PageBodyNoData } from './PageBodyNoData';
import type { SectionNoDataProps } from './SectionNoData';

export interface PageBodyErrorProps extends SectionNoDataProps {
  /** Offers "Retry", unless another `button` is given. */
  onRetry?: () => void;
  buttonColors?: ButtonColors;
}

export function PageBodyError({ onRetry, buttonColors, title, button, ...props }: PageBodyErrorProps) {
  const intl = useIntl();
  const retry = onRetry && (
    <ButtonBigWrapper>
      <ButtonBigPrimary {...buttonColors} label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={onRetry} />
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

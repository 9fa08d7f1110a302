import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { getLoadErrorText } from '@/data/errors/errors';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import type { ButtonColors } from '@/ui/buttons/ButtonContainedAndroid';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { getPlainText } from '@/ui/text/getPlainText';
import { PageBodyNoData } from './PageBodyNoData';
import type { SectionNoDataProps } from './SectionNoData';

export interface PageBodyErrorProps extends SectionNoDataProps {
  /** Why something could not be fetched, where there is no `text`. */
  error?: ApiError;
  /** For a call that never reached the server: any other `error` has a text of its own. */
  connectionErrorText?: string;
  /** Offers "Retry", unless another `button` is given. */
  onRetry?: () => void;
  buttonColors?: ButtonColors;
}

export function PageBodyError({
  error,
  connectionErrorText,
  onRetry,
  buttonColors,
  title,
  text,
  button,
  ...props
}: PageBodyErrorProps) {
  const intl = useIntl();
  const reason = text ?? getLoadErrorText(error, intl, connectionErrorText);
  // Only a failure can be tried again. Any other text is what the page itself says.
  useAnnouncement(onRetry && getPlainText(reason));
  const retry = onRetry && (
    <ButtonBigWrapper>
      <ButtonBigPrimary {...buttonColors} label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={onRetry} />
    </ButtonBigWrapper>
  );

  return (
    <PageBodyNoData
      {...props}
      title={title ?? intl.formatMessage({ defaultMessage: 'Something Happened' })}
      text={reason}
      button={button ?? retry}
    />
  );
}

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
  /** The error whose message is shown if there is no `text`. */
  error?: ApiError;
  /** Text for requests that never reached the server. Other errors have their own texts. */
  connectionErrorText?: string;
  /** Adds a "Retry" button, unless there is a `button`. */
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
  // Announce only errors that the user can retry. Other texts are normal content of the page.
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

import { useIntl } from 'react-intl';
import { IconWarningUniversal } from './IconWarningUniversal';

/** Marks invoices that could not be charged automatically. */
export function IconPaymentFailed({ size }: { size: number }) {
  return <IconWarningUniversal label={useIntl().formatMessage({ defaultMessage: 'Payment Failed' })} size={size} />;
}

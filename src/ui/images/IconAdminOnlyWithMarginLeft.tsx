import { useIntl } from 'react-intl';
import { IconAdminWithMarginLeft } from './IconAdminWithMarginLeft';

/** Marks a payment method that only administrators may choose. */
export function IconAdminOnlyWithMarginLeft() {
  return <IconAdminWithMarginLeft label={useIntl().formatMessage({ defaultMessage: 'Only administrators' })} />;
}

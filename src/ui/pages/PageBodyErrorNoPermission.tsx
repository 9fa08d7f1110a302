import { useIntl } from 'react-intl';
import { PageBodyError, type PageBodyErrorProps } from './PageBodyError';

export function PageBodyErrorNoPermission(props: Omit<PageBodyErrorProps, 'text'>) {
  const intl = useIntl();
  return (
    <PageBodyError
      {...props}
      text={intl.formatMessage({
        id: 'components-page-body-error-no-permission-text',
        defaultMessage: "You don't have permission to access this page.",
      })}
    />
  );
}

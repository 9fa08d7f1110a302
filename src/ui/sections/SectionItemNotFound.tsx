import { useIntl } from 'react-intl';
import { SectionEmptyWithHeight } from './SectionEmptyWithHeight';

/** In place of the rows when a search finds none. */
export function SectionItemNotFound() {
  const intl = useIntl();
  return <SectionEmptyWithHeight text={intl.formatMessage({ defaultMessage: 'Nothing found.' })} />;
}

import type { IntlShape } from 'react-intl';
import { isVideoMime } from '@/data/records/files';

/** What screen readers call a picture or film that has no text of its own. */
export const getMediaLabel = (intl: IntlShape, mime?: string): string =>
  isVideoMime(mime) ? intl.formatMessage({ defaultMessage: 'Video' }) : intl.formatMessage({ defaultMessage: 'Photo' });

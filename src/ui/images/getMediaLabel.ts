import type { IntlShape } from 'react-intl';
import { isVideoMime } from '@/data/records/files';

/** Returns the default accessibility label of an image or video. */
export const getMediaLabel = (intl: IntlShape, mime?: string): string =>
  isVideoMime(mime) ? intl.formatMessage({ defaultMessage: 'Video' }) : intl.formatMessage({ defaultMessage: 'Photo' });

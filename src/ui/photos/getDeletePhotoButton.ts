import type { IntlShape } from 'react-intl';

/** The entry that takes a photo away, for the dialog of an upload area that shows one. */
export const getDeletePhotoButton = ({ intl, onTap }: { intl: IntlShape; onTap: () => void }) => ({
  name: 'picture-delete',
  title: intl.formatMessage({ defaultMessage: 'Delete Photo' }),
  onTap,
});

import type { IntlShape } from 'react-intl';

/** Creates the "Delete Photo" option for the dialog that asks where to take a photo from. */
export const getDeletePhotoButton = ({ intl, onTap }: { intl: IntlShape; onTap: () => void }) => ({
  name: 'picture-delete',
  title: intl.formatMessage({ defaultMessage: 'Delete Photo' }),
  onTap,
});

import type { IntlShape } from 'react-intl';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';

/** A button in the header of a page or modal screen. */
export interface HeaderButton {
  /** Text of menu entries and of buttons without an icon. Accessibility label of icons. */
  label: string;
  icon?: MaterialIconName;
  onTap?: () => void;
  /** Only in page headers: a link that opens instead of calling `onTap`. */
  href?: string;
  /** False if the button can't be used, for example while a form is invalid. */
  enabled?: boolean;
  /**
   * Whether the button's action is running: replaces the icon with a spinner, and disables the button. Entries of the
   * overflow menu replace the icon of the menu.
   */
  isLoading?: boolean;
  /** Only in page headers: moves the button into the overflow menu. Buttons without an icon are always there. */
  showInContextMenu?: boolean;
  /** Only in the overflow menu: highlights an entry such as "Delete". */
  isDestructive?: boolean;
}

type HeaderButtonOptions = Partial<HeaderButton> & { intl: IntlShape };

const createButtonFactory =
  (icon: MaterialIconName, getLabel: (intl: IntlShape) => string) =>
  ({ intl, ...button }: HeaderButtonOptions): HeaderButton => ({ label: getLabel(intl), ...button, icon });

export const getModalCloseButton = createButtonFactory('arrow-back', (intl) =>
  intl.formatMessage({ defaultMessage: 'Close' }),
);
export const getModalCreateButton = createButtonFactory('done', (intl) =>
  intl.formatMessage({ defaultMessage: 'Create' }),
);
export const getModalDoneButton = createButtonFactory('done', (intl) => intl.formatMessage({ defaultMessage: 'Done' }));
export const getModalSaveButton = createButtonFactory('done', (intl) => intl.formatMessage({ defaultMessage: 'Save' }));
export const getPageEditButton = createButtonFactory('edit', (intl) => intl.formatMessage({ defaultMessage: 'Edit' }));

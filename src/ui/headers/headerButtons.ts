import type { IntlShape } from 'react-intl';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';

/** A button of a page's or a modal screen's header; screens build theirs anew each time they draw. */
export interface HeaderButton {
  /** The text of a button without an icon and of a menu entry, and what screen readers say of an icon. */
  label: string;
  icon?: MaterialIconName;
  onTap?: () => void;
  /** Page headers only: opens in place of `onTap`. */
  href?: string;
  /** False while what the button starts is running, or while a form can't be sent. */
  enabled?: boolean;
  /** Page headers only: moves the button into the menu at the end, where one without an icon always is. */
  showInContextMenu?: boolean;
  /** Marks an entry of that menu, such as "Delete". */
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

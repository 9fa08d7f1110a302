import { useIntl } from 'react-intl';
import type { ImageSelected, PhotoOptions } from '@/platform/photos/types';
import { ActionIconMoreWithItems, type MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';
import { useMediaPicker } from '@/ui/device/useMediaPicker';

interface ButtonAttachMediaProps extends Pick<PhotoOptions, 'imageMaxWidth' | 'imageMaxHeight'> {
  /** Called with each picked image or video. */
  onSelect: (image: ImageSelected) => void;
  /** Other menu entries, listed first. */
  items?: MenuEntry[];
  isDisabled?: boolean;
}

/** Attachment button of an input bar: opens a menu to pick or take photos and videos. */
export function ButtonAttachMedia({ onSelect, items = [], isDisabled, ...photoOptions }: ButtonAttachMediaProps) {
  const intl = useIntl();
  const picker = useMediaPicker(photoOptions);
  return (
    <ActionIconMoreWithItems
      label={intl.formatMessage({ defaultMessage: 'Attach' })}
      iconNameAndroid="attach-file"
      isDisabled={isDisabled}
      items={[
        ...items,
        { label: intl.formatMessage({ defaultMessage: 'Gallery' }), onTap: () => picker.openLibrary(onSelect) },
        { label: intl.formatMessage({ defaultMessage: 'Take Photo' }), onTap: () => picker.openCamera(onSelect) },
      ]}
    />
  );
}

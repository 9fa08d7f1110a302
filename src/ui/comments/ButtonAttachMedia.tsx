import { useIntl } from 'react-intl';
import type { ImageSelected, PhotoOptions } from '@/platform/photos/types';
import { ActionIconMoreWithItems, type MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';
import { useMediaPicker } from '@/ui/device/useMediaPicker';

interface ButtonAttachMediaProps extends Pick<PhotoOptions, 'imageMaxWidth' | 'imageMaxHeight'> {
  /** Hears of the picture or video that is to be sent. */
  onSelect: (image: ImageSelected) => void;
  /** What else can be sent; the menu starts with it. */
  items?: MenuEntry[];
  isDisabled?: boolean;
}

/** Sends a picture or video from the bar in which one writes. */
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

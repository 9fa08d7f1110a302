import { useIntl } from 'react-intl';
import { ActionIconOnSurfaceVariant } from '@/ui/buttons/ActionIconOnSurfaceVariant';
import { share } from '@/ui/device/share';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';

interface ListItemShareProps extends ListItemLabelValueProps {
  value: string;
  /** Called before the share sheet opens. */
  onShareTap?: () => void;
}

/** List item with a button for sharing its value with other apps, such as a password. */
export function ListItemShare({ onShareTap, ...row }: ListItemShareProps) {
  const intl = useIntl();
  return (
    <ListItemLabelValue
      {...row}
      renderIconCustom={() => (
        <ActionIconOnSurfaceVariant
          label={intl.formatMessage({ defaultMessage: 'Share' })}
          iconNameAndroid="share"
          onTap={() => {
            onShareTap?.();
            share({ text: row.value });
          }}
        />
      )}
    />
  );
}

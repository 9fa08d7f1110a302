import { useIntl } from 'react-intl';
import { ActionIconOnSurfaceVariant } from '@/ui/buttons/ActionIconOnSurfaceVariant';
import { share } from '@/ui/device/share';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';

interface ListItemShareProps extends ListItemLabelValueProps {
  value: string;
  /** Runs first; then the share sheet opens. */
  onShareTap?: () => void;
}

/** A fact that people take along to another app, such as a password. */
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

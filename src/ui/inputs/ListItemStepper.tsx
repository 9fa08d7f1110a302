import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';

interface ListItemStepperProps extends Omit<ListItemLabelValueProps, 'renderIconCustom'> {
  /** A formatted string, such as a balance with its currency, is not limited by `valueMin` and `valueMax`. */
  value: number | string;
  valueMin?: number;
  /** 0 means no limit. */
  valueMax?: number;
  onMinusTap?: () => void;
  onPlusTap?: () => void;
  isDisabled?: boolean;
}

/** Shows a number with buttons to decrease and increase it. The parent updates the value. */
export function ListItemStepper({
  value,
  valueMin = 0,
  valueMax = 0,
  onMinusTap,
  onPlusTap,
  isDisabled = false,
  ...props
}: ListItemStepperProps) {
  useAnnouncementOnChange(String(value));
  const isAtMinimum = Number(value) <= valueMin;
  const isAtMaximum = valueMax !== 0 && Number(value) >= valueMax;

  return (
    <ListItemLabelValue
      {...props}
      value={value}
      renderIconCustom={() => (
        <>
          <ButtonFullListItem
            typeAndroid="outlined"
            label="-"
            aria-label={`${props.label} −`}
            isDisabled={isDisabled || isAtMinimum}
            onTap={onMinusTap}
          />
          <ButtonFullListItem
            typeAndroid="outlined"
            label="+"
            aria-label={`${props.label} +`}
            isDisabled={isDisabled || isAtMaximum}
            onTap={onPlusTap}
          />
        </>
      )}
    />
  );
}

import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { useChangeAnnouncement } from '@/ui/device/useAnnouncement';
import { ListItemLabelValue, type ListItemLabelValueProps } from '@/ui/rows/ListItemLabelValue';

interface ListItemStepperProps extends Omit<ListItemLabelValueProps, 'renderIconCustom'> {
  /** A text that reads as no number, such as a balance with its currency, has no limits. */
  value: number | string;
  valueMin?: number;
  /** 0 is no limit. */
  valueMax?: number;
  onMinusTap?: () => void;
  onPlusTap?: () => void;
  isDisabled?: boolean;
}

/** A number with buttons to lower and to raise it; whoever draws the row does the counting. */
export function ListItemStepper({
  value,
  valueMin = 0,
  valueMax = 0,
  onMinusTap,
  onPlusTap,
  isDisabled = false,
  ...props
}: ListItemStepperProps) {
  useChangeAnnouncement(String(value));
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

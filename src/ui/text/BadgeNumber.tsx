import { BadgeValue, type BadgeValueProps } from './BadgeValue';

interface BadgeNumberProps extends Omit<BadgeValueProps, 'label'> {
  label: number;
}

/** Badge with the number of new items. Shows "99+" for more than 99. */
export function BadgeNumber({ label, ...badgeProps }: BadgeNumberProps) {
  return <BadgeValue {...badgeProps} label={getLabel(label)} />;
}

export const getLabel = (count: number) => (count > 99 ? '99+' : String(count));

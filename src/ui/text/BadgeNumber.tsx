import { BadgeValue, type BadgeValueProps } from './BadgeValue';

interface BadgeNumberProps extends Omit<BadgeValueProps, 'label'> {
  label: number;
}

/** How many things wait for the user. */
export function BadgeNumber({ label, ...badgeProps }: BadgeNumberProps) {
  return <BadgeValue {...badgeProps} label={getLabel(label)} />;
}

export const getLabel = (count: number) => (count > 99 ? '99+' : String(count));

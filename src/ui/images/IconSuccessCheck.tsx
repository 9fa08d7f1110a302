import { stateColors } from '@/ui/theme/stateColors';
import { MaterialIcon } from './MaterialIcon';

/** The picture of success screens, and a mark on what is done. */
export function IconSuccessCheck({ size = 60 }: { size?: number }) {
  return <MaterialIcon name="check-circle" size={size} color={stateColors.success} />;
}

import { stateColors } from '@/ui/theme/stateColors';
import { MaterialIcon } from './MaterialIcon';

/** Check mark for success pages and completed items. */
export function IconSuccessCheck({ size = 60 }: { size?: number }) {
  return <MaterialIcon name="check-circle" size={size} color={stateColors.success} />;
}

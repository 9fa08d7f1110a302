import { colorSuccess } from '@/ui/theme/fixedColors';
import { MaterialIcon } from './MaterialIcon';

/** The picture of success screens. */
export function IconSuccessCheck() {
  return <MaterialIcon name="check-circle" size={60} color={colorSuccess} />;
}

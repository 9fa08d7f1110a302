import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';

export function IconNoVisits() {
  return <MaterialIconPrimary name="directions-walk" size={60} />;
}

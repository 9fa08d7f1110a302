import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';

export function IconNoContacts() {
  return <MaterialIconPrimary name="account-circle" size={60} />;
}

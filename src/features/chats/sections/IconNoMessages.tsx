import { MaterialIconPrimary } from '@/ui/images/MaterialIconPrimary';

export function IconNoMessages() {
  return <MaterialIconPrimary name="chat-bubble-outline" size={60} />;
}

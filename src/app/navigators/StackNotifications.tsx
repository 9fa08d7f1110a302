import { tabModals } from '@/features/notifications/routes';
import { TabStack } from './TabStack';

export function StackNotifications() {
  return <TabStack tab="TabNotifications" modals={tabModals} />;
}

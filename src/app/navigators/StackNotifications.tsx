import { TabStack } from './TabStack';

export function StackNotifications() {
  return <TabStack tab="TabNotifications" />;
}

import { TabStack } from './TabStack';

export function StackAccount() {
  return <TabStack tab="TabAccount" />;
}

import { TabStack } from './TabStack';

export function StackChats() {
  return <TabStack tab="TabChats" />;
}

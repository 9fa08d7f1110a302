import { tabModals } from '@/features/account/routes';
import { TabStack } from './TabStack';

export function StackAccount() {
  return <TabStack tab="TabAccount" modals={tabModals} />;
}

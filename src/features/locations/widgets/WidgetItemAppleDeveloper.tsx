import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { WidgetItem } from './WidgetItem';
import { WidgetItemFilled } from './WidgetItemFilled';

const APPLE_DEVELOPER_ACCOUNT = 'https://developer.apple.com/account';

/** The network's app can't be updated in the store before its owner has seen to something there. */
export function WidgetItemAppleDeveloper({ message }: { message: string }) {
  const openAccount = () => {
    trackAmplitudeEvent('Widget Apple Account Tapped');
    openURLEmbedded(APPLE_DEVELOPER_ACCOUNT);
  };
  return (
    <WidgetItem onTap={openAccount}>
      <WidgetItemFilled level="error" title={message} />
    </WidgetItem>
  );
}

import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { WidgetItem } from './WidgetItem';
import { WidgetItemFilled } from './WidgetItemFilled';

const APPLE_DEVELOPER_ACCOUNT = 'https://developer.apple.com/account';

/** Warns the network's owner that the app can't be updated until they take action in their Apple Developer account. */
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

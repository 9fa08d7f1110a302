import { useIntl } from 'react-intl';
import { logGAShareEvent } from '@/data/analytics/appEvents';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { share } from '@/ui/device/share';
import type { HeaderButton } from './headerButtons';

interface SharedPage {
  /** Its link. */
  href: string;
  /** For analytics, with the ids that the page is about. */
  eventName: string;
  ids: Record<string, string>;
}

/** Gives the button that shares a page, as the address that it has on the network's web site. */
export function useShareButton(): (page: SharedPage) => HeaderButton {
  const intl = useIntl();
  const domain = useSelectorNetworkDomain();
  return ({ href, eventName, ids }) => ({
    label: intl.formatMessage({ defaultMessage: 'Share' }),
    icon: 'share',
    onTap: () => {
      trackAmplitudeEvent(eventName, ids);
      logGAShareEvent({ content_type: 'url', item_id: '', method: '' });
      share({ url: domain + href });
    },
  });
}

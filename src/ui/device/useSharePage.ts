import { logGAShareEvent } from '@/data/analytics/appEvents';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { share } from './share';

export interface SharedPage {
  href: string;
  /** Analytics event for sharing, and the ids that are logged with it. */
  eventName: string;
  ids: Record<string, string>;
}

/** Returns a function that shares a page as a URL of the network's website. */
export function useSharePage(): (page: SharedPage) => void {
  const domain = useSelectorNetworkDomain();
  return ({ href, eventName, ids }) => {
    trackAmplitudeEvent(eventName, ids);
    logGAShareEvent({ content_type: 'url', item_id: '', method: '' });
    share({ url: domain + href });
  };
}

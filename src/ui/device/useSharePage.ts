import { logGAShareEvent } from '@/data/analytics/appEvents';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import { share } from './share';

export interface SharedPage {
  /** Its link. */
  href: string;
  /** For analytics, with the ids that the page is about. */
  eventName: string;
  ids: Record<string, string>;
}

/** Gives what shares a page, as the address that it has on the network's web site. */
export function useSharePage(): (page: SharedPage) => void {
  const domain = useSelectorNetworkDomain();
  return ({ href, eventName, ids }) => {
    trackAmplitudeEvent(eventName, ids);
    logGAShareEvent({ content_type: 'url', item_id: '', method: '' });
    share({ url: domain + href });
  };
}

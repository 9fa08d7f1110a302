import type { Types } from '@amplitude/analytics-react-native';

/** Says of every event, also of those that the service sends by itself, which network's app it comes from. */
export class NetworkIdPlugin implements Types.EnrichmentPlugin {
  name = 'network-id-plugin';
  type = 'enrichment' as const;

  constructor(private readonly networkId: string) {}

  async setup() {}

  async execute(event: Types.Event) {
    event.event_properties = { ...event.event_properties, network_id: this.networkId };
    return event;
  }
}

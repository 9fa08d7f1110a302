import type { Types } from '@amplitude/analytics-react-native';

/** Adds the network's id to all events, including those that the SDK sends automatically. */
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
